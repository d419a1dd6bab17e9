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

/// The wardrobe: clothes for the clerks, those that are sold and those that the player has. Whatever is touched is on
/// the doll at once. A new player chooses here what he looks like himself; everything is free for him then.
class UIClerkDressShop : public UIBase {
 public:
  static constexpr int sceneTag = inFront::clerkDress;

  /// For the clerk at that place of the list. Null when there is none.
  static UIClerkDressShop* create(int clerk);

  /// The server has answered.
  void ResultBuyClothes(bool bought);
  /// The player has another name now.
  void ChangeLabelName();
  /// What a tap on the pencil beside his name does, while he makes his character.
  void setRename(const std::function<void()>& ask) { rename_ = ask; }

  void BackToGamePlay() override;

 protected:
  void createControl(const SpriteResource& element) override;
  void onEnter() override;

 private:
  explicit UIClerkDressShop(int clerk);
  void addTexts();

  void showAssistant(int clerk);
  /// In his own clothes.
  void startAnew();
  int placeOfClerk() const;
  const Clerk* clerk() const;

  void setDPList();
  std::vector<UIClerkDressShopDP*> boxes();
  void showTabs();
  void showKinds();
  void showTried();
  void show(const std::string& id, bool isVisible);

  void onTab();
  void onKind(ZupSpriteTouch* button);
  void onRename();
  void onSelectDPBox(cUICmdTarget* box);
  void tryOn(UIClerkDressShopDP& box);
  void choose(UIClerkDressShopDP& box);
  void pose(int animation);
  void comeToRest();
  void previousClerk() { turnTo(-1); }
  void nextClerk() { turnTo(1); }
  void turnTo(int step);
  void buyAll();
  void undress();
  void save();

  static constexpr std::array kinds{CharacItemsData::face,   CharacItemsData::hair,     CharacItemsData::top,
                                    CharacItemsData::bottom, CharacItemsData::onePiece, CharacItemsData::shoes,
                                    CharacItemsData::hat};

  int clerkId_ = 0;
  int kind_ = kinds[0];
  Fitting fitting_;
  std::map<std::string, Ptr<Sprite>> elements_;  // of the layout script
  Ptr<UITabControl> tabs_;
  Ptr<cUICustomScroll> list_;
  Ptr<UIClerkDressShopDP> chosen_;
  Ptr<CzupCharacter> doll_;
  Ptr<PopularityGauge> popularity_;
  Ptr<Label> name_, gold_, cash_;
  std::function<void()> rename_;
  Ptr<Adviser> notice_;
  std::array<Ptr<Label>, 2> tabNames_;
};
