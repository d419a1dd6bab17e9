#pragma once

#include "src/data/PlayState.h"
#include "src/ui/UIBase.h"

class UITabControl;

/// The screen for ordering clothes from the friend who is being visited. There is a tab for each kind of clothes. No
/// friend offers any yet, and the screen says so.
class CPannelOrder : public UIBase {
 public:
  static constexpr int screenState = inFront::clothesOrder;

  static CPannelOrder* create() { return new CPannelOrder; }

  void onEnter() override;
  void BackToGamePlay() override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  CPannelOrder();

  void addTab(const SpriteResource& element);
  void showCount();  // shows how many orders aren't finished
  void onTabTapped();

  const Ptr<UITabControl> tabs_;
  Ptr<Label> countLabel_;
};
