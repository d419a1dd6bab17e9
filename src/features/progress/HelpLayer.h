#pragma once

#include "src/ui/lists/cUIScrollitem.h"

/// A row with the name of one topic, in the list of the help screen.
class HelpLayer : public cUIScrollitem {
 public:
  static constexpr float width = 124, height = 42;

  explicit HelpLayer(int topic) : topicIndex(topic) { setScale(1); }  // the whole screen is already scaled

  float getItemWidth() const override { return width; }
  float getItemHeight() const override { return height; }
  void loadSprite() override;
  bool touchEndedWithLocation(Point point) override;

  /// Highlights the row if the help screen shows its topic.
  void setChosen(bool isChosen);

  const int topicIndex;  // in `helpTopics`

 private:
  Ptr<Sprite> background_;
  bool isChosen_ = false;
};
