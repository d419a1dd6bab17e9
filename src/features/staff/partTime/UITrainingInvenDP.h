#pragma once

#include "src/data/inventories/TrainingInven.h"
#include "src/ui/lists/cUIScrollitem.h"

/// A card in the jobs screen's second tab, for a request that the player has sent to a friend.
class UITrainingInvenDP : public cUIScrollitem {
 public:
  static constexpr float width = 226, rowHeight = 53;

  explicit UITrainingInvenDP(const TrainingRequest& request) : request_(request) {
    setScale(1);  // the whole screen is already scaled
  }

  float getItemWidth() const override { return width; }
  float getItemHeight() const override { return rowHeight; }
  void loadSprite() override;

 protected:
  void createControl(const SpriteResource& element) override { createSprite(element.id); }

 private:
  Label* createStateLabel() const;

  const TrainingRequest request_;
};
