#pragma once

#include <string>

#include "engine/Ref.h"

/// What play tells or asks the player by itself.
class Prompts : public Ref {
 public:
  void schedulePlayerInfo();
  void unschedulePlayerInfo();
  /// Once a frame, in his own shop.
  void PhotoAddCheck();
  void RecommendCheck();

  void setEventSystemAlert(const std::string& title, const std::string& text, const std::string& link, int type);
  void alertView(int button);
  void SavePhotoState();

  // The HUD's pop-overs and its sub menu go by themselves, unless the shop is being furnished or a friend's
  void TimerTickXP();
  void TimerTickPopul();
  void TimerTickUI();

 private:
  void RunPlayerInfo();
};
