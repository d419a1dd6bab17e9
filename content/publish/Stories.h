#pragma once

#include <filesystem>
#include <map>

#include "src/app/Row.h"

using Tables = std::map<std::string, Rows>;

/// Adds a story to the tables. It is written in a single file, but the game reads the quests from one table and the
/// words of the people from another.
void addStory(Tables& tables, const std::string& name, const Rows& story);

/// Adds the quests that customers ask for between the chapters of the stories. The files in `folder` say who asks,
/// for what, and at which levels. These quests form chains. The number of a chain consists of its level and its line:
/// 1203 is the third chain of level 12.
void addRequests(Tables& tables, const std::filesystem::path& folder);
