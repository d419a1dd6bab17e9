#pragma once

#include <cstddef>
#include <vector>

/// What belongs to the player, and is forgotten when he leaves the game for the title: somebody else may sign in
/// next. To define how, outside any function, is enough:
///
///   const PerPlayer place([] { lastPlace = 0; });
///
/// All of it goes at once, in no order. What belongs to the device, such as its volume, stays.
class PerPlayer {
 public:
  using Forget = void (*)();

  explicit PerPlayer(Forget forget) { known().push_back(forget); }

  static void forgetAll() {
    for (size_t i = 0; i < known().size(); ++i) known()[i]();  // one may meet another for the first time
  }

 private:
  static std::vector<Forget>& known() {
    static std::vector<Forget> known;
    return known;
  }
};
