#pragma once

#include <cstddef>
#include <vector>

/// Clears data of the player when he leaves the game for the title, because somebody else may sign in next. Define
/// one object for each piece of data, outside any function:
///
///   const PerPlayer place([] { lastPlace = 0; });
///
/// The functions are called in no particular order. Data of the device, such as the volume, isn't cleared.
class PerPlayer {
 public:
  using Forget = void (*)();

  explicit PerPlayer(Forget forget) { known().push_back(forget); }

  static void forgetAll() {
    for (size_t i = 0; i < known().size(); ++i) known()[i]();  // a call may add another function
  }

 private:
  static std::vector<Forget>& known() {
    static std::vector<Forget> known;
    return known;
  }
};
