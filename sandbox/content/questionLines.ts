/**
 * Questions by topic, one a line. Brackets hold a blank, with its hint if there is one: [go|went]. "?" is answered in the
 * mind, "=" is a choice whose right options have a star, "~" pairs terms with their definitions, and ">" is dictated.
 */
export const questionLines: Record<string, string> = {
  'Skimming a text': `
= What do you read first when you skim a text? | *The title | *The first line of each paragraph | Every example | The last word
? What is skimming good for? | It tells what a text is about before you read all of it.
The main idea of a paragraph is often in its [first] sentence.`,
  'Signal words': `
~ What does each word announce? | however = something different | therefore = a result | for example = an example
I was tired, [but/yet] I finished my homework.
= Which word gives a reason? | *because | although | then`,
  'Understanding announcements': `
> The train to Leeds leaves from platform four
= "Mind the gap" is said … | *on a platform | in a kitchen | at a doctor's
? What do you listen for first in an announcement? | Numbers: the time, the platform, the gate.`,
  'An informal e-mail': `
= Which opening fits a friend? | *Hi Sam! | Dear Sir or Madam, | To whom it may concern,
Thanks [for] your message. I [be|was] so happy to hear from you.
? Name two ways to end an e-mail to a friend. | Love, See you soon, Take care`,
  'A letter of complaint': `
= How do you begin when you do not know the name? | *Dear Sir or Madam, | Hello you, | Dear friend,
I am writing to [complain] about the shoes that I [buy|bought] last week.
? What should a letter of complaint say at its end? | What you would like the company to do.`,
  Punctuation: `
= Where is the apostrophe right? | *The dog's bowl (one dog) | *The dogs' bowl (two dogs) | Three dog's
? When does English put a comma before "and"? | In a list of three or more, if you like, and between two whole sentences.
A question ends with a question [mark].`,
  'Word order': `
= Which sentence is right? | *I often go to school by bike. | I go often to school by bike. | Often go I to school by bike.
She [always] drinks tea in the morning. (100% of the time)
~ Put the parts in order | who = first | does what = second | where = third | when = last`,
  'A, an or the': `
I saw [a/an|a] bird and [a/an|an] eagle. [the|The] eagle was bigger.
= Which words take "an"? | *hour | *umbrella | university | house
? When do you leave out the article? | With things in general: Dogs bark.`,
  'Some and any': `
We have [some] milk, but we do not have [any] bread.
= Which question offers something? | *Would you like some cake? | Is there any cake?
? When does a question take "any"? | When you really do not know the answer.`,
  'The present simple': `
He [work|works] in a bakery and [get up|gets up] at four.
= Which words go with it? | *always | *on Mondays | at this moment
? How do you make a question with "She likes tea"? | Does she like tea?`,
  'The present continuous': `
Be quiet! The baby [sleep|is sleeping].
= Which verbs hardly ever have this form? | *know | *belong | run | write
? When do you use it? | When something happens at this moment, or is planned.`,
  'The past simple': `
Yesterday we [go|went] to the station, but the train [leave|left] without us.
= Which words go with it? | *yesterday | *in 2019 | *last week | since Monday
~ Which past belongs to which verb? | buy = bought | bring = brought | teach = taught`,
  'The present perfect': `
I [lose|have lost] my key. Can you help me look for it?
= Which words go with it? | *since 2019 | *yet | yesterday
? What is the difference with "I lost my key"? | It still matters: the key is still gone.`,
  'Past simple or present perfect? How to choose the right tense in a story about something that happened to you': `
I [be|have been] to London twice. The first time I [be|was] six.
= Is it over, or does it still matter? "I have never eaten snails." | *It still matters | It is over
? Which tense do you use to tell a story? | The past simple, step by step.`,
  'Talking about the future': `
Look at those clouds! It [rain|is going to rain].
= Who has a ticket already? | *I'm flying to Rome on Friday. | I think I'll fly to Rome one day.
? When do you use "will"? | For a promise, and for what you decide just now.`,
  'Ordering in a restaurant': `
> Could we have the bill, please
= What is polite? | *I'd like the soup, please. | Give me soup. | I want soup now.
~ Who says it? | Are you ready to order? = the waiter | Is there meat in it? = the guest`,
  'Asking the way': `
> Turn left at the traffic lights
Excuse me, [can/could] you tell me [the] way to the museum?
= "It's opposite the bank" means … | *on the other side of the street | next to the bank | behind the bank`,
  'Avoir et être': `
J'[avoir|ai] faim et je [être|suis] fatigué.
= Quelle phrase est correcte ? | *Nous sommes en retard. | Nous avons en retard.
~ Qui ? | tu = es | nous = sommes | ils = sont`,
  'Le passé composé': `
Hier, nous [manger|avons mangé] une glace.
Elle est [aller|allée] à Paris.
= Quels verbes prennent « être » ? | *aller | *partir | manger`,
  'Du, de la, des': `
Je voudrais [du] pain et [de la] confiture.
= Après « pas » on dit … | *de | du | des
? Wanneer gebruik je "des"? | Voor meer dan één ding.`,
  'Au marché': `
> Un kilo de pommes, s'il vous plaît
~ Qu'est-ce que c'est ? | la fraise = de aardbei | la poire = de peer | le citron = de citroen
= « C'est combien ? » : on demande … | *le prix | l'heure | le nom`,
  'À la gare': `
> Le train part à midi
Un [aller-retour] pour Lyon, s'il vous plaît.
= Où attend-on le train ? | *sur le quai | dans le cahier | à table`,
  'Der, die, das': `
[das|Das] Mädchen und [der] Junge spielen.
= Welche Wörter sind weiblich? | *Zeitung | *Freundschaft | Löffel
? Welk lidwoord krijgen woorden op -chen? | das`,
  'Nominativ und Akkusativ': `
Ich sehe [der|den] Hund, aber [der] Hund sieht mich nicht.
= Wer beißt? "Den Mann beißt der Hund." | *der Hund | der Mann
? Welk lidwoord verandert in de vierde naamval? | Alleen der: het wordt den.`,
  Dativ: `
Ich helfe [der Mann|dem Mann].
= Welche Präpositionen haben immer den Dativ? | *mit | *nach | für
~ Was passt? | mit = dem Bus | für = den Bus`,
  'Trennbare Verben': `
Der Zug [ankommen|kommt] um neun Uhr [an].
= Welche Verben trennt man? | *aufstehen | *einkaufen | verstehen
? Waar staat het eerste deel in de zin? | Achteraan.`,
  'Das Perfekt': `
Wir [haben] gestern Fußball [spielen|gespielt].
= Welche Verben nehmen "sein"? | *gehen | *fliegen | lesen
? Hoe maak je het voltooid deelwoord van "machen"? | ge + mach + t: gemacht`,
  'Roots and stems': `
Roots take up [water] and minerals from the soil.
~ What does it do? | root hair = takes up water | stem = holds the leaves up | bark = protects
= What flows down from the leaves? | *Sugar | Minerals | Sand`,
  'From flower to fruit': `
After pollination the [ovary] grows into a fruit.
= Who or what carries pollen? | *Bees | *The wind | Worms
? Why do fruits taste sweet? | Animals eat them, and take the seeds along.`,
  'Heart and blood vessels': `
Blood leaves the heart through [arteries] and comes back through [veins].
= Which half of the heart pumps harder? | *The left one | The right one | Both are the same
? What do the valves do? | They stop blood from flowing back.`,
  Breathing: `
~ What happens? | breathing in = the lungs grow | breathing out = the lungs shrink
In the lungs blood takes up [oxygen] and gives off [carbon dioxide/CO2].
= Why is it better to breathe through the nose? | *The air gets warm | *Dust stays behind | It is faster`,
  Teeth: `
= Which teeth grind? | *Molars | Incisors | Canines
? What does sugar do to teeth? | Bacteria turn it into acid, which makes holes.
The hard outside of a tooth is called [enamel].`,
  Digestion: `
~ What happens there? | mouth = food is cut | stomach = food is mixed with acid | small intestine = food passes into the blood
= Where does water go back into the body? | *In the large intestine | In the stomach
? Why is the small intestine so long? | So that there is enough surface and time to take food up.`,
  Enzymes: `
= What do enzymes do? | *They cut large molecules | They carry oxygen | They fight germs
An enzyme works best at one [temperature].
? Why does bread taste sweet when you chew it for long? | An enzyme in saliva turns starch into sugar.`,
  'The parts of a cell': `
~ What is it for? | nucleus = holds the DNA | cell wall = gives strength | chloroplast = makes sugar
= What does an animal cell lack? | *A cell wall | *Chloroplasts | A nucleus
The liquid in a cell is called [cytoplasm].`,
  'Cell division': `
One cell with 46 chromosomes divides into two with [46] each.
= When does the body need new cells? | *When it grows | *When skin wears off | When it sleeps
? What happens before a cell divides? | Its DNA is copied.`,
  'DNA and genes': `
A piece of DNA for one feature is called a [gene].
= Where is the DNA? | *In the nucleus | In the cell wall
? Why do twins look alike? | Identical twins have the same genes.`,
  'Family trees': `
= Both parents have brown eyes. Can a child have blue ones? | *Yes, if both pass on a hidden gene | No, never
A gene that always shows is [dominant].
? How does a family tree show a woman? | As a circle.`,
  'Hunters and farmers': `
~ Who? | follows the animals = hunter | stays in one place = farmer
= What changed with farming? | *People stayed in one place | *There was food to store | There was less work
People began to farm about [10,000/10000] years ago.`,
  'The first cities': `
= Where were the first cities? | *By large rivers | On mountains | On islands
? Why did cities need writing? | To keep account of food, taxes and laws.
The land between Euphrates and Tigris is called [Mesopotamia].`,
  'Life in a Greek polis': `
= Who could vote in Athens? | *Free men who were citizens | Women | Slaves
The Greek word for the rule of the people is [democracy].
? What was the agora? | The square: market and meeting place.`,
  'The Roman army': `
~ How many? | contubernium = 8 men | century = 80 men | legion = about 5,000 men
= Why did the Romans build straight roads? | *Soldiers moved fast | They were cheaper
The border of the empire was called [limes].`,
  'The printing press': `
= What became cheaper? | *Books | Bread | Horses
In Europe [Gutenberg] printed with loose letters of metal.
? Why did rulers fear the press? | Ideas spread before anybody could stop them.`,
  'The French Revolution': `
The Bastille fell in [1789].
~ Which order? | clergy = first | nobility = second | everybody else = third
= What did the Revolution want? | *Liberty | *Equality | *Fraternity | A new king`,
  'The Industrial Revolution': `
The first factories were driven by [steam].
= Where did it begin? | *In England | In Spain | In Russia
? Why did people move to the cities? | The factories had work, and the land had less and less.`,
  'The First World War': `
The war lasted from [1914] to [1918].
= What was new? | *Gas | *Tanks | Horses
? Why did the trenches hardly move for years? | Whoever attacked lost more men than whoever defended.`,
  'The Cold War': `
~ Which side? | NATO = West | Warsaw Pact = East
The Berlin Wall fell in [1989].
? Why is it called cold? | The two great powers never fought each other directly.`,
  Fractions: `
Half of a quarter is one [eighth].
= Which are equal to $\\frac{2}{3}$? | *$\\frac{4}{6}$ | *$\\frac{10}{15}$ | $\\frac{3}{4}$
? How do you divide by a fraction? | Turn it upside down and multiply.`,
  Percentages: `
20% of 45 is [9].
A coat of 80 euros is 25% off. It now costs [60] euros.
= First 10% more, then 10% less. What is left? | *99% | 100% | 101%`,
  'Powers and roots': `
$2^5 =$ [32]
$\\sqrt{81} =$ [9]
= Which are right? | *$3^2 \\cdot 3^3 = 3^5$ | $3^2 + 3^3 = 3^5$ | *$(3^2)^3 = 3^6$`,
  'Linear equations': `
$3x + 2 = 14$, so $x =$ [4]
$5 - x = 8$, so $x =$ [-3]
? What may you do with both sides of an equation? | Add, subtract, multiply or divide by the same number, but not by 0.`,
  Lines: `
The line $y = 2x - 3$ crosses the vertical axis at [-3].
= Which line is steeper? | *$y = 5x$ | $y = 2x + 10$
? When are two lines parallel? | When they are equally steep.`,
  Parabolas: `
The lowest point of $y = x^2 + 4$ is at height [4].
= Which parabola opens downwards? | *$y = -2x^2$ | $y = x^2 - 2$
? Where does $y = x^2 - 9$ cross the horizontal axis? | At $x = -3$ and $x = 3$.`,
  'The theorem of Pythagoras': `
The short sides are 6 and 8, so the long one is [10].
= Which triangle has a right angle? | *5, 12, 13 | 4, 5, 6
? How long is the diagonal of a square with sides of 1? | $\\sqrt{2}$, about 1.41`,
  'Similar triangles': `
A stick of 1 m has a shadow of 2 m. A tree with a shadow of 18 m is [9] m high.
= What do similar triangles share? | *Their angles | Their sides
? Sides become 3 times as long. What happens to the area? | It becomes 9 times as large.`,
  'Circumference and area': `
~ Which formula? | around = $2\\pi r$ | inside = $\\pi r^2$
= The radius doubles. What happens to the area? | *It becomes 4 times as large | It doubles
? What is $\\pi$? | The circumference of a circle, divided by its diameter.`,
  'Mean, median and mode': `
The mean of 4, 6 and 11 is [7]. The median is [6].
= Which one hardly changes when a billionaire moves in? | *The median | The mean
? What is the mode? | The value that occurs most.`,
  'Probability trees': `
The chance of two sixes in a row is 1 in [36].
= What do you do along the branches? | *Multiply | Add
? What is the chance of at least one head in two throws? | $1 - \\frac{1}{4} = \\frac{3}{4}$`,
  'The water cycle': `
~ What is it? | evaporation = water becomes vapour | condensation = vapour becomes drops | precipitation = drops fall
= What drives the water cycle? | *The sun | The moon | The wind
? Where is most fresh water? | In ice, on the poles and on mountains.`,
  Rivers: `
A river begins at its [source] and ends at its [mouth].
= Where does a river leave its sand? | *Where it flows slowly | Where it flows fast
? Why do rivers bend more and more? | The outer side wears off, and the inner side grows.`,
  'Dykes and polders': `
= What keeps a polder dry? | *Pumps | *Dykes | Trees
Land that was sea or lake before is called a [polder].
? Why does the ground of a polder sink? | Dry peat shrinks and rots.`,
  Earthquakes: `
The place above the heart of an earthquake is the [epicentre/epicenter].
= Where do most earthquakes happen? | *Where plates meet | In the middle of plates
? Why is a quake under the sea dangerous far away? | It can cause a tsunami.`,
  Volcanoes: `
~ Where is it? | magma = under the ground | lava = above the ground
= Why do people live near volcanoes? | *The soil is fertile | It is cool there
? What builds a steep volcano? | Thick lava that does not flow far.`,
  'Climate zones': `
= Where is it wet all year? | *In the tropics | In the Sahara | At the South Pole
? What is the difference between weather and climate? | Climate is the weather of thirty years.
Trees need more than [10] °C in the warmest month.`,
  'Weather maps': `
~ What does it bring? | high pressure = clear sky | low pressure = clouds and rain
= Isobars close to each other mean … | *much wind | no wind
Wind blows from high to [low] pressure.`,
  'Why cities grow': `
= What draws people to a city? | *Work | *Schools | Quiet
? What is a megacity? | A city with more than ten million people.
More than [half] of all people live in a city.`,
  'Leaving and arriving': `
~ Push or pull? | war = push | work = pull
Somebody who leaves a country is an [emigrant].
? Why do people often go where others from their village went? | They find help, a room and work there.`,
  Speed: `
72 km/h is [20] m/s.
= You cycle 6 km in 20 minutes. Your speed is … | *18 km/h | 12 km/h | 120 km/h
? What does a flat line in a distance-time graph mean? | Nothing moves.`,
  'The laws of Newton': `
Force is mass times [acceleration].
= A ball rolls on ice. Why does it go on? | *No force stops it | A force pushes it
? You push a wall. What does the wall do? | It pushes back just as hard.`,
  'Current and voltage': `
~ Which unit? | current = ampere | voltage = volt | resistance = ohm
At 12 V and 4 $\\Omega$ the current is [3] A.
= Two lamps in series. One breaks. What happens? | *Both are out | The other shines on`,
};
