#pragma once

/// What the game has done since the player signed in. This isn't about the clerks' work.
struct WorkState {
  /// The player has taken the daily bonus, or can't get one now. Until then, no quest appears.
  bool isDailyBonusHandled = false;
};

class StateManager {
 public:
  static StateManager* sharedManager() {
    static StateManager manager;
    return &manager;
  }

  WorkState state;
};
