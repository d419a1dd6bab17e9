#pragma once

#include "src/ui/UIBase.h"

/// Shows in one look how a screen is used.
class PopupTrainingQustion : public UIBase {
 public:
  /// For the screen of that state; null when it explains itself.
  static PopupTrainingQustion* create(int screen);

  void onEnter() override;
  void BackToGamePlay() override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  struct Page;
  static const Page* pageOf(int screen);

  explicit PopupTrainingQustion(const Page& page);
  void onCross();

  const Page& page_;
};
