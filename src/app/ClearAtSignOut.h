#pragma once

#include <cstddef>
#include <vector>

/// Clears data of the player when the game returns to the title screen, because somebody else may sign in next.
/// Define one object for each piece of data, outside any function:
///
///   const ClearAtSignOut place([] { lastPlace = 0; });
///
/// The functions are called in no particular order. Data of the device, such as the volume, isn't cleared.
class ClearAtSignOut {
 public:
  using ClearFunction = void (*)();

  explicit ClearAtSignOut(ClearFunction clear) { clearFunctions().push_back(clear); }

  static void clearAll() {
    for (size_t i = 0; i < clearFunctions().size(); ++i) clearFunctions()[i]();  // a call may register another one
  }

 private:
  static std::vector<ClearFunction>& clearFunctions() {
    static std::vector<ClearFunction> functions;
    return functions;
  }
};
