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
  static constexpr int sceneTag = inFront::beautyMagazine;

  /// Opens the magazine at `set`, or at the set that has `licence` (a LicenseData::key()) as its reward. If both are
  /// 0, it opens at the first set.
  static UIBeautyMagazine* create(int licence, int set);

  // Both list all sets again. The first then opens `set`, or the first set if it isn't there. The second stays at the
  // current set
  void openOn(int set);
  void refresh();

  void BackToGamePlay() override;
  void onReturned() override { refresh(); }

 protected:
  void createControl(const SpriteResource& element) override;
  void sorted() override { openOn(0); }
  void onEnter() override;
  bool touchBegan(const Touch& touch) override;
  void touchEnded(const Touch& touch) override;

 private:
  explicit UIBeautyMagazine(int set);
  /// The current set, or null.
  const InvenLicenseSetInfo* shown() const;
  void listTitles();
  /// The index of a set in `sets_`, or -1.
  int pageOf(int set) const;

  void turnTo(int page);
  void layOut();
  Sprite* addSide(const std::string& paper, Point spine);
  void fillCover(const InvenLicenseSetInfo& set);
  void fillList(const LicenseSetData& set);
  void showReward();
  void show(const std::string& element, bool isVisible);

  void onMenuItem(cUICmdTarget* title);
  void onBtnMenuAction(cUICmdTarget* licence);
  void rewardFur();

  std::vector<int> sets_;
  int page_ = 0;                                 // index in `sets_`
  std::map<std::string, Ptr<Sprite>> elements_;  // by their ids in the layout script
  Ptr<cUIPickerScroll> titles_;
  Ptr<Node> paper_;
  Ptr<Sprite> cover_, list_;  // the left and the right page
  Point touchStart_;
};
