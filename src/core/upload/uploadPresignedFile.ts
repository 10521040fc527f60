import type { WorkerTools } from '../workers.ts';
import { getExtension } from './validateUploadFile.ts';

/** What the file belongs to, as the first part of its address. */
type UploadFolder = 'users' | 'groups' | 'lists' | 'questions' | 'qna/questions' | `qna/questions/${string}/answers`;

/** A step of a worker: stores a file and returns its public address. It fails as its requests do. */
export async function uploadPresignedFile(folder: UploadFolder, file: File, { apiRequest }: WorkerTools) {
  const description = { content_type: file.type, file_extension: getExtension(file.name) };
  const { data } = await apiRequest<{ signed_url: string }>(`${folder}/presigned_image_url`, 'GET', description);
  const [linkToFile = ''] = data.signed_url.split('?', 1);
  await apiRequest(data.signed_url, 'PUT', file, { kind: 'upload' });
  return { linkToFile, fileName: file.name };
}
