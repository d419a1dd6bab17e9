#pragma once

#include <array>
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "src/data/PlayState.h"
#include "src/ui/UIBase.h"

class cUICmdTarget;
class cUICustomScroll;
class cUIScrollitem;
class UITabControl;

/// The furniture shop: what is sold on each tab, what the player has in store, and how his shop can grow. It lies
/// over the shop being furnished, and what he chooses he takes along there. What is sold where is in FurnitureTabs.h.
class UIDecoShop : public UIBase {
 public:
  static constexpr int sceneTag = inFront::furnitureShop;

  /// Where it was left, and on that tab the first time.
  static UIDecoShop* create(int tab);
  static UIDecoShop* createOnKind(int kind);
  /// The next one is the first again.
  static void removeInfoForLastState() { last_.reset(); }

  /// Whether it lists the player's own pieces, not those for sale.
  bool isStoreShown() const { return view_.isStore; }
  /// What there is to list has changed; it stays where the player has moved it.
  void setDPList();

  void BackToGamePlay() override;
  void onReturned() override;
  void stepAside() override;

  /// The server has made the shop larger.
  static void processAfterShopExtend(int size);

 protected:
  void createControl(const SpriteResource& element) override;
  void onArrived() override { advise(); }

 private:
  /// What of it is in view.
  struct View {
    int tab;
    std::array<int, 5> chosen{};  // among the kinds of each tab
    bool isStore = false;
    bool onlyNew = false;
    float place = 0;  // of the list
  };

  explicit UIDecoShop(const View& view);
  static View viewOf(int kind);
  /// Of the chosen button; -1 where nothing is to be chosen.
  int kind() const;
  bool isOffered(int tab) const;

  void addTab(const std::string& id);
  void addTexts();
  /// An element of the layout script, where it has one of that name.
  void show(const std::string& id, bool isVisible, int opacity = 255);
  void refresh();
  /// An empty shelf would look as if the player had nothing in store.
  void turnToFullShelf();
  void showTabs();
  void showKinds();
  void showKind(int tab, int index);
  void showSwitches();
  void showList();
  std::string notice() const;
  std::vector<cUIScrollitem*> boxes();
  /// Somebody who knows the business says what the shop could do with.
  void advise();

  void onTab();
  void onMenuBeauty(ZupSpriteTouch* button);
  void onBtnMove();
  void onBtnNewItem();
  void onSelectDPBox(cUICmdTarget* box);
  void onSelectExtendDPBox(cUICmdTarget* box);
  void leave();

  inline static std::optional<View> last_;

  View view_;
  std::map<std::string, Ptr<Sprite>> elements_;  // of the layout script
  Ptr<UITabControl> tabs_;
  std::vector<Ptr<cUIButtonTab>> tabButtons_;
  std::vector<Ptr<Label>> tabNames_;
  Ptr<cUICustomScroll> list_;
  Ptr<Sprite> curtain_;  // in place of a list that is still locked
  Ptr<Label> notice_, empty_;
};

void onStartDecoShopOnKind(int kind);
