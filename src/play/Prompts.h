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

 private:
  void RunPlayerInfo();
};
