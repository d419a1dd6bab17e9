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

/// The furniture shop: the pieces for sale on each tab, the pieces that the player has in storage, and the extensions
/// of the shop. It lies over the shop that is being furnished. When the player has chosen a piece, the screen closes,
/// and the piece can be placed. FurnitureTabs.h describes the tabs.
class UIDecoShop : public UIBase {
 public:
  static constexpr int screenState = inFront::furnitureShop;

  /// Creates the screen as it was left the last time. The first time, it shows `tab`, a furnitureTabs::Tab.
  static UIDecoShop* create(int tab);
  /// Creates the screen with that kind of furniture chosen.
  static UIDecoShop* createForKind(int kind);
  /// Forgets how the screen was left, so that it opens as it did the first time.
  static void removeInfoForLastState() { lastView_.reset(); }

  /// Whether the screen lists the pieces in storage, not those for sale.
  bool isStorageShown() const { return view_.showsStorage; }
  /// Updates the cards in the list. Call this when the furniture has changed. The list stays where the player has
  /// scrolled it.
  void setDPList();

  void BackToGamePlay() override;
  void onReturned() override;
  void onReplaced() override;

  /// Call this when the server has extended the shop.
  static void processAfterShopExtend(int size);

 protected:
  void createControl(const SpriteResource& element) override;
  void onArrived() override { showHelpIfDue(); }

 private:
  /// What the screen shows at the moment.
  struct View {
    int tab;
    std::array<int, 5> chosenKindIndexes{};  // the index of the chosen kind on each tab
    bool showsStorage = false;
    bool showsOnlyNew = false;
    float scrollPosition = 0;  // how far the list is scrolled
  };

  explicit UIDecoShop(const View& view);
  static View viewForKind(int kind);
  /// The kind on the chosen button, or -1 on a tab without such buttons.
  int chosenKind() const;
  bool isTabAvailable(int tab) const;

  void addTab(const std::string& id);
  void addTexts();
  /// Shows or hides an element of the layout script. Does nothing if there is no such element.
  void showElement(const std::string& id, bool isVisible, int opacity = 255);
  void refresh();
  /// If the storage contains nothing of the chosen kind, chooses another kind. Otherwise the whole storage would look
  /// empty.
  void chooseNonEmptyKind();
  void showTabs();
  void showKindButtons();
  void showKindButton(int tab, int index);
  void updateToggleButtons();
  void showList();
  /// The text above the list, such as how many pieces of the chosen kind the player can still place.
  std::string noticeText() const;
  std::vector<cUIScrollitem*> createCards();
  /// Opens a help text about what is chosen, for example if the shop has room for more of that furniture.
  void showHelpIfDue();

  void onTabTapped();
  /// Called when the player taps the button of a kind of furniture, on any tab.
  void onMenuBeauty(ZupSpriteTouch* button);
  /// Switches between the furniture for sale and the storage.
  void onBtnMove();
  /// Switches between all pieces and only new ones.
  void onBtnNewItem();
  void onSelectDPBox(cUICmdTarget* box);
  void onSelectExtendDPBox(cUICmdTarget* box);
  void saveViewAndClose();

  inline static std::optional<View> lastView_;

  View view_;
  std::map<std::string, Ptr<Sprite>> elements_;  // elements of the layout script, by name
  Ptr<UITabControl> tabs_;
  std::vector<Ptr<cUIButtonTab>> tabButtons_;
  std::vector<Ptr<Label>> tabNames_;
  Ptr<cUICustomScroll> list_;
  Ptr<Sprite> lockedPicture_;  // shown instead of the list while the chosen kind isn't sold yet
  Ptr<Label> notice_;          // the text above the list
  Ptr<Label> emptyListText_;   // shown instead of the cards if the list is empty
};

void openFurnitureShopForKind(int kind);
