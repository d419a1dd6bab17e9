#pragma once

#include <array>
#include <functional>
#include <map>
#include <string>

#include "src/data/PlayState.h"
#include "src/features/staff/dressing/Fitting.h"
#include "src/ui/UIBase.h"

class Adviser;
class PopularityGauge;
class UIClerkDressShopDP;
class UITabControl;
class cUICmdTarget;
class cUICustomScroll;
struct Clerk;

/// The dressing shop, where the player buys clothes for the clerks and dresses them. One tab has the clothes that are
/// for sale, the other those that the player has. A tap on a garment puts it on the clerk's picture. New players use
/// this screen to create their own character, and get these clothes for free.
class UIClerkDressShop : public UIBase {
 public:
  static constexpr int screenState = inFront::clerkDress;

  /// `clerkIndex` is an index in Shop::clerks. Returns null if there is no such clerk.
  static UIClerkDressShop* create(int clerkIndex);

  /// Call this when the server has replied to a purchase, or to a change of clothes. `hasNewClothes` is whether the
  /// clerk puts something on.
  void ResultBuyClothes(bool hasNewClothes);
  /// Call this when the player's nickname has changed.
  void ChangeLabelName();
  /// Sets what happens when a new player taps the pencil next to the name.
  void setRenameCallback(const std::function<void()>& callback) { renameCallback_ = callback; }

  void BackToGamePlay() override;

 protected:
  void createControl(const SpriteResource& element) override;
  void onEnter() override;

 private:
  explicit UIClerkDressShop(int firstClerkIndex);
  void addTexts();

  /// Shows the clerk with this index in Shop::clerks.
  void showAssistant(int index);
  /// Shows the clerk in the clothes from the clerk's record, without anything that was tried on.
  void resetOutfit();
  int clerkIndex() const;
  const Clerk* shownClerk() const;

  void setDPList();
  std::vector<UIClerkDressShopDP*> createCards();
  void showCurrentTab();
  void highlightChosenKind();
  void showOutfit();
  void setElementVisible(const std::string& id, bool isVisible);

  void onTabChosen();
  void onKindTapped(ZupSpriteTouch* button);
  void onRenameTapped();
  void onSelectDPBox(cUICmdTarget* card);
  void tryOn(UIClerkDressShopDP& card);
  void markAsChosen(UIClerkDressShopDP& card);
  void playAnimation(int animation);
  void returnToIdlePose();
  void showPreviousClerk() { showOtherClerk(-1); }
  void showNextClerk() { showOtherClerk(1); }
  void showOtherClerk(int direction);
  void onBuyAllTapped();
  void onResetTapped();
  void onSaveTapped();

  static constexpr std::array garmentKinds{CharacItemsData::face,   CharacItemsData::hair,     CharacItemsData::top,
                                           CharacItemsData::bottom, CharacItemsData::onePiece, CharacItemsData::shoes,
                                           CharacItemsData::hat};

  int clerkId_ = 0;
  int garmentKind_ = garmentKinds[0];
  Fitting fitting_;
  std::map<std::string, Ptr<Sprite>> elements_;  // by their ids in the layout script
  Ptr<UITabControl> tabs_;
  Ptr<cUICustomScroll> list_;
  Ptr<UIClerkDressShopDP> chosenCard_;
  Ptr<CzupCharacter> doll_;
  Ptr<PopularityGauge> popularityGauge_;
  Ptr<Label> nameLabel_, goldTotalLabel_, cashTotalLabel_;
  std::function<void()> renameCallback_;
  Ptr<Adviser> emptyListHint_;
  std::array<Ptr<Label>, 2> inactiveTabLabels_;
};
