#pragma once

#include "content/publish/Stories.h"

/// Throws if the tables contain a mistake that would otherwise only be noticed in the game: a row that refers to
/// something that doesn't exist, two rows with the same number, or a picture that is missing. `files` is the folder
/// from which the game fetches its pictures.
void validateTables(const Tables& tables, const std::filesystem::path& files);

/// A part of validateTables(). Throws if a row has values that are valid for its table, but that the game would
/// misunderstand or never use.
void validateRows(const Tables& tables);
