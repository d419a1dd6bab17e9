#pragma once

#include "src/ui/UIBase.h"

/// A page that explains a screen.
class PopupTrainingQustion : public UIBase {
 public:
  /// `screen` is an inFront::State. Returns null if there is no page about that screen.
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
