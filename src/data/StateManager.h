#pragma once

/// What the start of a session still has to go through.
struct WorkState {
  bool isDailyHandled = false;  // the day's bonus and sale: quests wait for it
};

class StateManager {
 public:
  static StateManager* sharedManager() {
    static StateManager manager;
    return &manager;
  }

  WorkState state;
};
