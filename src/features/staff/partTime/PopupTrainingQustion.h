#pragma once

#include "src/ui/UIBase.h"

/// A help page, which explains a screen. There are pages about many screens, not only about part-time jobs.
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
  static const Page* helpPageFor(int screen);

  explicit PopupTrainingQustion(const Page& page);
  void onCrossTapped();

  const Page& page_;
};
