#pragma once

#include "content/publish/Stories.h"

/// Throws what would only show in the game: a row that names what isn't there or has another's number, or one that
/// nobody has drawn. `files` is what the game fetches its pictures from.
void expectNoMistakes(const Tables& tables, const std::filesystem::path& files);

/// Its part about each row by itself: one that can be read, but that the game would misread or never come to.
void expectSense(const Tables& tables);
