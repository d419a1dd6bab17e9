#pragma once

#include <optional>
#include <vector>

#include "src/data/NGameData.h"
#include "src/data/PlayState.h"
#include "src/ui/UIBase.h"

class Adviser;
class cUICmdTarget;
class cUICustomScroll;
class UIStyleBookDP;
class UIStyleGuideDP;
class UITabControl;

/// The style book, where the player gives work to a clerk. Each card shows a licence that suits the clerk, and offers
/// several numbers of customers to serve. Next to the cards are the five licences of the shop's style: the more of
/// them are in use, the higher is the style bonus.
///
/// When the player has chosen some work, a picture of the licence flies to its place in the shop's style. Then the
/// request is sent. If the book closes earlier, the clerk doesn't get the work.
class UIStyleBook : public UIBase {
 public:
  static constexpr int screenState = inFront::styleBook;

  /// `job` is the clerk's people::Job.
  static UIStyleBook* create(int clerkId, int job) { return new UIStyleBook(clerkId, job); }

  /// Creates the cards again, and keeps the list's scroll position.
  void resetDPList();
  void BackToGamePlay() override;
  void onReturned() override;

 protected:
  void createControl(const SpriteResource& element) override;
  void onExit() override;

 private:
  /// The work that the player has chosen. `customerCountIndex` is an index in LicenseData::ServiceArray, which has
  /// the numbers of customers.
  struct ChosenWork {
    const LicenseData* licence;
    int customerCountIndex;
  };

  UIStyleBook(int clerkId, int job);

  void addTab(const SpriteResource& element);
  void addTexts();
  void addStyleSign(const std::string& id);
  bool isForBodyCare() const;
  /// Fills the list with the cards of the chosen tab.
  void setDPList();

  // The shop's style
  void showShopStyle();
  void showStyleBonus();

  // Reactions to taps
  void onSelectSubTab();
  /// Called when the player taps a card.
  void onSelectDP(cUICmdTarget* card);
  /// Called when the player taps one of the licences of the shop's style.
  void onSelectDPBox(cUICmdTarget* box);
  /// Shows the buttons with the numbers of customers on this card, and hides those of other cards.
  void openChoices(UIStyleBookDP& card);
  /// Called when the player has chosen a number of customers.
  void workSelect(UIStyleBookDP& card);

  // The steps from the player's choice to the request
  void flyIconToStyle(UIStyleGuideDP& target, Point from);
  void addTrailStar();
  /// Shows the new bonus of the shop's style, and then calls styling().
  void finishAction();
  /// Closes the book and sends the request.
  void styling();

  const int clerkId_, job_;
  Ptr<UITabControl> tabs_;
  Ptr<cUICustomScroll> list_;
  Ptr<Adviser> emptyHint_;
  ShopStyle shopStyle_;
  std::vector<Ptr<UIStyleGuideDP>> styleLicences_;
  Ptr<Sprite> styleSign_;
  Ptr<Sprite> noStyleSign_;
  Ptr<Label> bonusLabel_;
  std::optional<ChosenWork> chosenWork_;
  Ptr<Node> flyingIcon_;
};
