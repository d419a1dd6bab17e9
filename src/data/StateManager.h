#pragma once

/// What has been done since the start of the session.
struct WorkState {
  bool isDailyBonusHandled = false;  // the player has taken the daily bonus, or there is none; quests wait for that
};

class StateManager {
 public:
  static StateManager* sharedManager() {
    static StateManager manager;
    return &manager;
  }

  WorkState state;
};
