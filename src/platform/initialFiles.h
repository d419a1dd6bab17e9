#pragma once

#include <string>
#include <vector>

/// A file that is downloaded for every player before play begins.
struct InitialFile {
  std::string folder;
  std::string file;
  /// If this is false, play can begin without the file.
  bool isRequired = true;
};

/// Returns the files in the order in which they are downloaded. The program that publishes the resources also uses
/// this function, so initialFiles.cpp must not depend on the rest of the game.
const std::vector<InitialFile>& initialFiles();
