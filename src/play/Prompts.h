#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/Node.h"

/// Shows hints and questions that the game opens by itself. It chooses moments when they don't disturb the player.
class Prompts : public Node {
 public:
  static constexpr int screenState = 440;  // the tag by which callIfOpen() finds this node

  void onEnter() override;
  bool touchBegan(const Touch&) override;

  /// Calls `showPrompt` in a quiet moment, so that it can open a window. A moment is quiet if only the shop has been
  /// in front for a while, and the player hasn't touched the screen for some seconds. Only one window opens at a
  /// time.
  void queuePrompt(std::function<void()> showPrompt);
  /// Whether a prompt will open soon: one is waiting, and now only the shop is in front.
  bool isPromptComing() const { return quietSeconds_ > 0 && !queuedPrompts_.empty(); }

  /// Starts to look every three seconds for a service that has furniture but no clerk, and to hint at it.
  void schedulePlayerInfo();
  /// Stops these hints.
  void unschedulePlayerInfo();

  /// Asks for the player's photo while the player is at level 4. Called once a frame in the player's own shop.
  void PhotoAddCheck();
  /// Asks who has recommended the game, while the player is at level 4. Called once a frame in the player's own shop.
  void RecommendCheck();
  /// Remembers that the player has answered this question or closed it, so that it isn't asked again.
  static void rememberRecommenderAnswered();
  /// Call this when the game needn't ask for the player's photo any more.
  void SavePhotoState();

  /// Stores a notice about an event, unless the player has answered one in the last seven hours. `type` says
  /// whether the notice has a page, and where the page opens: an EventType (Prompts.cpp).
  void setEventSystemAlert(const std::string& title, const std::string& text, const std::string& link, int type);
  /// Shows the stored notice about an event, unless it was already shown.
  void showEventSystemAlert();
  /// Call this when the player has answered the question about an event. Opens the event's page if `button` is 0, the
  /// OK button.
  void alertView(int button);
  static void rememberEventAnswered();

 private:
  /// Hints at one service that has furniture but no clerk, if there is any.
  void RunPlayerInfo();
  /// Called once a frame. Shows the next prompt if this is a quiet moment.
  void showPromptIfQuiet(float seconds);

  std::vector<std::function<void()>> queuedPrompts_;
  float quietSeconds_ = 0;  // for how long only the shop has been in front
  float secondsSinceTouch_ = 0;
  int nextServiceIndex_ = 0;       // index of the service to check first, so that the hints take turns
  bool skipsPhotoPrompt_ = false;  // true if it was queued or isn't needed any more
  bool isRecommenderPromptQueued_ = false;
  bool isEventAlertShown_ = false;
};
