#pragma once

#include <filesystem>
#include <map>

#include "src/app/Row.h"

/// Tables by name.
using Tables = std::map<std::string, Rows>;

/// A story is written in one piece. The game reads its quests from one table and what people say from another.
void addStory(Tables& tables, const std::string& name, const Rows& story);

/// What customers ask for between the stories. Who asks, for what and at which levels is written in the folder; a
/// chain of such quests is known by its level and its line: 1203 is the third of level 12.
void addRequests(Tables& tables, const std::filesystem::path& folder);
