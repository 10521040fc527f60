import { useEffect, useState } from 'react';

/** An address under which this tab can show or play a chosen file. */
export function useFileAddress(file: File | null) {
  const [address, setAddress] = useState<string>();
  useEffect(() => {
    if (!file) return setAddress(undefined);
    const url = URL.createObjectURL(file);
    setAddress(url);
    return () => URL.revokeObjectURL(url);
  }, [file]);
  return address;
}
