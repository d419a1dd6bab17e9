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

/// The sets of licences that the player has begun, one each time the magazine is opened: its picture on the left, its
/// five licences on the right, and what completing it brings. He leafs through it by swiping, or by the wheel of
/// titles.
class UIBeautyMagazine : public UISortedScreen {
 public:
  static constexpr int sceneTag = inFront::beautyMagazine;

  /// On that set, or on the one that is rewarded with the licence of that key. On the first page without either.
  static UIBeautyMagazine* create(int licence, int set);

  // The player has got something, so all is listed anew.
  void openOn(int set);
  /// Where it is open.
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
  /// Null when there is none.
  const InvenLicenseSetInfo* shown() const;
  void listTitles();
  /// -1 when the magazine doesn't hold it.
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
  int page_ = 0;                                 // an index of them
  std::map<std::string, Ptr<Sprite>> elements_;  // of the layout script
  Ptr<cUIPickerScroll> titles_;
  Ptr<Node> paper_;
  Ptr<Sprite> cover_, list_;  // its two sides
  Point touchStart_;
};
