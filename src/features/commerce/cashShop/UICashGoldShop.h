#pragma once

#include "src/features/commerce/cashShop/ShopArticle.h"
#include "src/ui/lists/cUIScrollitem.h"

/// The box of one article in a cash shop: a picture, the amount and the price.
class UICashGoldShop : public cUIScrollitem {
 public:
  static constexpr float width = 156, height = 112;

  explicit UICashGoldShop(const ShopArticle& article) : article_(article) {}

  const ShopArticle& article() const { return article_; }

  float getItemWidth() const override { return width; }
  float getItemHeight() const override { return height; }
  void loadSprite() override;
  bool touchEndedWithLocation(Point point) override;

 protected:
  void createControl(const SpriteResource& element) override { createSprite(element.id); }

 private:
  void addBonus();
  void addPresents(Sprite* picture);

  const ShopArticle article_;
};
