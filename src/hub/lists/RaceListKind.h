#pragma once

namespace Trovenna {

/// The four lists of races. GameApp holds the query, the status and the title of the one that is chosen.
enum class RaceListKind { Open, Next, Results, Mine };

/// Makes it the chosen one, with its first query.
void ChooseRaceList(RaceListKind kind);
bool IsChosen(RaceListKind kind);

}  // namespace Trovenna
