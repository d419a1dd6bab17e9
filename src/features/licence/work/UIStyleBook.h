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

/// The style book, where the player gives work to a clerk. Its cards are the licences that suit the clerk, each with
/// several amounts of work to choose from. Next to them are the five licences of the shop's style (ShopStyle): the
/// licence set that the clerks use most. The more of its licences are in use, the more gold customers pay.
///
/// When the player has chosen some work, a picture of the licence flies to its place in that style, and then the
/// request is sent. If the book is closed before that, the clerk doesn't get the work.
class UIStyleBook : public UIBase {
 public:
  static constexpr int screenState = inFront::styleBook;

  static UIStyleBook* create(int clerkId, int job) { return new UIStyleBook(clerkId, job); }

  /// Updates the cards without scrolling the list.
  void resetDPList();
  void BackToGamePlay() override;
  void onReturned() override;

 protected:
  void createControl(const SpriteResource& element) override;
  void onExit() override;

 private:
  /// The work that the player has chosen. `choice` is an index in LicenseData::ServiceArray.
  struct ChosenWork {
    const LicenseData* licence;
    int choice;
  };

  UIStyleBook(int clerkId, int job);

  void addTab(const SpriteResource& element);
  void addTexts();
  void addStyleSign(const std::string& id);
  bool isBodyCare() const;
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
  void openChoices(UIStyleBookDP& card);
  /// Called when the player has chosen an amount of work. Checks whether the clerk can do it.
  void workSelect(UIStyleBookDP& card);

  // The steps from the player's choice to the request
  void flyToStyle(UIStyleGuideDP& target, Point from);
  void addTrailStar();
  /// Shows the new bonus.
  void finishAction();
  /// Closes the book and sends the request.
  void styling();

  const int clerkId_, job_;
  Ptr<UITabControl> tabs_;
  Ptr<cUICustomScroll> list_;
  Ptr<Adviser> emptyHint_;
  ShopStyle shopStyle_;
  std::vector<Ptr<UIStyleGuideDP>> styleLicences_;  // the licences of the shop's style
  Ptr<Sprite> styleSign_;                           // the sign that the shop has a style
  Ptr<Sprite> noStyleSign_;                         // shown instead if the shop has no style
  Ptr<Label> bonusLabel_;
  std::optional<ChosenWork> chosenWork_;
  Ptr<Node> flyingIcon_;  // the picture on its way to the shop's style
};
