#pragma once

#include <map>
#include <string>
#include <vector>

#include "src/data/PlayState.h"
#include "src/ui/UISortedScreen.h"

class cUICmdTarget;
class cUIPickerScroll;
struct InvenLicenseSetInfo;
struct LicenseSetData;

/// The beauty magazine, with the sets of licences that the player has begun. Each set fills two pages: its picture on
/// the left, and its five licences on the right. The player turns the pages by swiping, or chooses a set on the wheel
/// of titles. A button shows the reward for completing the set.
class UIBeautyMagazine : public UISortedScreen {
 public:
  static constexpr int screenState = inFront::beautyMagazine;

  /// Opens the magazine at `licenceSetId`, or at the set whose reward is `rewardLicence` (the result of
  /// LicenseData::groupOrNumber()). If both are 0, it opens at the first set.
  static UIBeautyMagazine* create(int rewardLicence, int licenceSetId);

  /// Lists the sets again, and opens the magazine at `licenceSetId`, or at the first set if that one isn't listed.
  void openAtSet(int licenceSetId);
  /// Lists the sets again, and stays at the current one.
  void refresh();

  void BackToGamePlay() override;
  void onReturned() override { refresh(); }

 protected:
  void createControl(const SpriteResource& element) override;
  void rebuildList() override { openAtSet(0); }
  void onEnter() override;
  bool touchBegan(const Touch& touch) override;
  void touchEnded(const Touch& touch) override;

 private:
  explicit UIBeautyMagazine(int licenceSetId);
  /// The current set, or null.
  const InvenLicenseSetInfo* currentSet() const;
  void listTitles();
  /// The index of a set in `setIds_`, or -1.
  int indexOf(int licenceSetId) const;

  void turnToSet(int index);
  void showPages();
  Sprite* addPage(const std::string& picture, Point anchorPoint);
  void fillLeftPage(const InvenLicenseSetInfo& set);
  void fillRightPage(const LicenseSetData& set);
  void updateRewardButton();
  void setElementVisible(const std::string& element, bool isVisible);

  /// Turns to the set whose title the player has tapped.
  void onMenuItem(cUICmdTarget* title);
  /// Leads to the licence in this row of the right page.
  void onBtnMenuAction(cUICmdTarget* row);
  /// Opens the pop-up with the reward for the current set.
  void rewardFur();

  std::vector<int> setIds_;
  int currentSetIndex_ = 0;                      // index in `setIds_`
  std::map<std::string, Ptr<Sprite>> elements_;  // by their ids in the layout script
  Ptr<cUIPickerScroll> titleWheel_;
  Ptr<Node> pageLayer_;
  Ptr<Sprite> leftPage_, rightPage_;
  Point touchStart_;
};
