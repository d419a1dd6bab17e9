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

/// Where a clerk is given his work: the licences that suit him, each with its choices, beside the set that the shop's
/// clerks come closest to. What the player chooses flies to its place there before the order goes out, and whoever
/// closes the book meanwhile takes it back.
class UIStyleBook : public UIBase {
 public:
  static constexpr int sceneTag = inFront::styleBook;

  static UIStyleBook* create(int clerk, int job) { return new UIStyleBook(clerk, job); }

  /// The cards, anew. He stays where he is among them.
  void resetDPList();
  void BackToGamePlay() override;
  void onReturned() override;

 protected:
  void createControl(const SpriteResource& element) override;
  void onExit() override;

 private:
  struct Order {
    const LicenseData* licence;
    int choice;
  };

  UIStyleBook(int clerk, int job);

  void addTab(const SpriteResource& element);
  void addTexts();
  void addMark(const std::string& id);
  bool isBodyCare() const;
  void setDPList();

  // The set
  void showStyle();
  void showBonus();

  // What the player touches
  void onSelectSubTab();
  void onSelectDP(cUICmdTarget* card);
  void onSelectDPBox(cUICmdTarget* box);
  void openChoices(UIStyleBookDP& card);
  void workSelect(UIStyleBookDP& card);

  // From a choice to the order
  void fly(UIStyleGuideDP& goal, Point from);
  void trail();
  void finishAction();
  void styling();

  const int clerk_, job_;
  Ptr<UITabControl> tabs_;
  Ptr<cUICustomScroll> list_;
  Ptr<Adviser> empty_;
  ShopStyle style_;
  std::vector<Ptr<UIStyleGuideDP>> guide_;
  Ptr<Sprite> good_;     // the mark of a style
  Ptr<Sprite> nothing_;  // and what stands there without one
  Ptr<Label> bonus_;
  std::optional<Order> order_;
  Ptr<Node> flying_;  // the licence, to its place in the set
};
