#pragma once

#include "content/publish/Stories.h"

/// Throws what would only show in the game: a column that it doesn't know, or a row that names what isn't there.
void expectNoMistakes(const Tables& tables);
