#pragma once

#include <string>
#include <vector>

#include "src/ui/lists/cUIScrollitem.h"

struct LicenseData;

/// A card of the style book. Its face shows a licence, and the gold and experience for each customer. A tap replaces
/// the face with the choices: buttons for different numbers of customers.
class UIStyleBookDP : public cUIScrollitem {
 public:
  static constexpr float width = 124;
  static constexpr Point iconPosition{62, 144};

  UIStyleBookDP(const LicenseData& licence, bool isForBodyCare) : licence_(licence), isForBodyCare_(isForBodyCare) {}

  const LicenseData& licence() const { return licence_; }
  bool areChoicesShown() const { return areChoicesShown_; }
  void showChoices();
  void hideChoices();
  /// `levelUp` is the button that leads to the licence's next level.
  enum Part { face = -1, levelUp = -2 };
  /// Returns what was tapped last: a Part, or the index of a choice.
  int tappedPart() const { return tappedPart_; }

  float getItemWidth() const override { return width; }
  void loadSprite() override;
  void removeSprites() override;
  bool touchEndedWithLocation(Point point) override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  bool isLevelUpReady() const;
  void addToFace(const SpriteResource& element);
  void addIcon(bool isAvailable);
  void addCaption(const std::string& missingFurniture);
  void addChoice(const SpriteResource& element);
  void addEarnings();
  void addLevel();
  void updatePriceColors();

  const LicenseData& licence_;
  const bool isForBodyCare_;
  bool areChoicesShown_ = false;
  int tappedPart_ = face;
  double choicesReadyAt_ = 0;  // the time of gameClock from which on the choices can be tapped
  Ptr<Node> face_;             // hidden while the choices are shown
  Ptr<Sprite> levelUpButton_;
  std::vector<Ptr<Sprite>> choices_;
  std::vector<Ptr<Label>> prices_;
};
