#pragma once

#include <cstddef>
#include <vector>

/// Clears data of the player when the game returns to the title screen, because somebody else may sign in next.
/// Define one object for each piece of data, outside any function. This one clears a global variable `lastScore`:
///
///   const ClearAtSignOut scoreAtSignOut([] { lastScore = 0; });
///
/// The order in which the data is cleared isn't defined.
class ClearAtSignOut {
 public:
  using ClearFunction = void (*)();

  explicit ClearAtSignOut(ClearFunction clear) { clearFunctions().push_back(clear); }

  static void clearAll() {
    for (size_t i = 0; i < clearFunctions().size(); ++i) clearFunctions()[i]();  // a function may add another one
  }

 private:
  static std::vector<ClearFunction>& clearFunctions() {
    static std::vector<ClearFunction> functions;
    return functions;
  }
};
