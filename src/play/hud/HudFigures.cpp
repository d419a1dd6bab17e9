#include "src/play/hud/HudFigures.h"

#include <algorithm>
#include <iterator>

#include "src/app/Places.h"
#include "src/app/Text.h"
#include "src/app/ZupUtility.h"
#include "src/data/DecoPop.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/tables/Levels.h"
#include "src/play/hud/UIMain.h"
#include "src/ui/SpriteNumberFont.h"
#include "src/ui/uiutil.h"

namespace {

constexpr char mainFolder[] = "UI_Resources/Image_UI_main/";
constexpr Point corner{0, 0};

/// Whether that is something else than what is shown; it is shown from now on.
template <class T>
bool changes(std::optional<T>& shown, const T& now) {
  if (shown == now) return false;
  shown = now;
  return true;
}

Label* addLine(Node& parent, int fontSize, Color color, Point at) {
  return uiutil::addText(parent, "", fontSize, color, at, corner, 1);
}

/// A bar shows as much of its picture as there is of all.
void fill(Sprite* bar, float fullWidth, int amount, int all) {
  if (!bar || !bar->texture()) return;
  const float part = all > 0 ? std::clamp(static_cast<float>(amount) / static_cast<float>(all), 0.f, 1.f) : 0;
  bar->setTextureRect({0, 0, fullWidth * part, bar->texture()->size().height});
}

float widthOf(const Sprite* ground, float margins) { return ground ? ground->size().width - margins : 0; }

/// How many customers come, by the part of the popularity that the player's level allows.
struct Crowd {
  double from;
  const char* text;
  const char* picture;
};
constexpr Crowd crowds[] = {{1, "손님수 : 최고", "popul_best"},
                            {0.7, "손님수 : 많음", "popul_good"},
                            {0.3, "손님수 : 보통", "popul_normal"},
                            {0, "손님수 : 적음", "popul_bad"}};

const Crowd& crowdFor(int points, int most) {
  const float part = static_cast<float>(points) / static_cast<float>(most);
  return *std::ranges::find_if(crowds, [&](const Crowd& crowd) { return part >= crowd.from; });
}

}  // namespace

HudFigures::HudFigures(const HudParts& parts, UIMain& main) : main_(&main) {
  constexpr Color silver{214, 214, 214}, white{255, 255, 255}, plum{180, 64, 130};
  constexpr float lines[] = {300, 278.5f, 258};
  Node& bar = parts[HudParts::money];
  for (size_t i = 0; i < money_.size(); ++i)
    money_[i] = uiutil::addText(bar, "", 10, silver, {469, lines[i]}, {1, 0}, 1);
  level_ = addLine(bar, 8, {255, 248, 169}, {57, 301.5f});

  experience_ = new Label("", fontFile, 10, {80, 0}, Label::Align::centre, {135, 97, 244});
  experience_->setPosition({47, 18});
  main.experiencePopOver().addChild(experience_);

  constexpr Point limitEnds{80, 281};
  productLimit_ = new SpriteNumberFont(0, SpriteNumberFont::beautyProductsLarge, -2, SpriteNumberFont::ends);
  products_ = new SpriteNumberFont(0, SpriteNumberFont::beautyProductsLarge, -2, SpriteNumberFont::ends);
  productLimit_->setPosition(limitEnds);
  bar.addChild(productLimit_, 1);
  bar.addChild(products_, 1);
  dash_ = uiutil::addPicture(bar, "bmNum_dash", "UI_Resources/", limitEnds, 1);

  popularity_ = addLine(bar, 9, white, {32, 257});
  Node& popOver = main.popularityPopOver();
  popularityGround_ = uiutil::addPicture(popOver, "main-guage-bg_0517", mainFolder, {6, 9});
  popularityBar_ = uiutil::addPicture(popOver, "main-guage_0517", mainFolder, {7, 10});
  popularityGround_->setAnchor(corner);
  popularityBar_->setAnchor(corner);
  guests_ = uiutil::addText(popOver, "", 8, plum, {47, 26});
  points_ = uiutil::addText(popOver, "", 8, white, {47, 14});
}

void HudFigures::follow() {
  if (isVisitingFriend()) return;
  showLevel();
  showMoney();
  showExperience();
  showBeautyProducts();
  showPopularity();
}

void HudFigures::showMoney() {
  const int64_t now[] = {player().getM_gold(), player().getM_cash(), player().hearts};
  for (size_t i = 0; i < money_.size(); ++i)
    if (changes(moneyShown_[i], now[i])) money_[i]->setText(std::to_string(now[i]));
}

void HudFigures::showLevel() {
  const int level = player().getM_level();
  if (changes(levelShown_, level)) level_->setText("LV. " + IntToStr(level));
}

void HudFigures::showExperience() {
  const LevelData* row = LevelDataManager::getInstance()->getItemByLevel(player().getM_level());
  const Progress now{player().getM_Exp(), row ? row->expMAX : -1};
  if (!changes(experienceShown_, now)) return;
  const auto [experience, all] = now;
  experience_->setText("경험치\n" + IntToStr(experience) + " / " + IntToStr(all));
  if (experience < 0 || all < 0) return;
  const bool isFull = all == 0;  // nothing leads any further
  fill(main_->find("gauge_exp"), widthOf(main_->find("gauge_bg_exp"), 0), isFull ? 1 : experience, isFull ? 1 : all);
}

void HudFigures::showBeautyProducts() {
  const Progress now{player().beautyProducts, player().getM_BMPlimit()};
  if (!changes(productsShown_, now)) return;
  const auto [count, limit] = now;
  fill(main_->find("gauge_mtrl"), widthOf(main_->find("gauge_bg_mtrl"), 5), count, limit);
  productLimit_->setNumber(limit);
  const Point end = productLimit_->position();
  dash_->setPosition(end + Point{static_cast<float>(productLimit_->getNumberWidth()), 4});
  products_->setNumber(count);
  products_->setPosition({dash_->position().x - dash_->size().width / 2, end.y});
}

void HudFigures::showPopularity() {
  const DecoPop::Points& counted = DecoPop::points();
  const Popularity now{counted.furniture, counted.clothes, player().getM_level()};
  if (!changes(popularityShown_, now)) return;
  const int points = DecoPop::getCurrentPopPoint();
  const int most = DecoPop::getPopPointMax();
  fill(popularityBar_, widthOf(popularityGround_, 2), points, most);
  guests_->setText("시간당 " + IntToStr(player().getGuestNumberPerHour()) + "명 방문");
  points_->setText(IntToStr(points) + "/" + IntToStr(most));
  if (most == 0) return popularity_->setText("");
  const Crowd& crowd = crowdFor(points, most);
  popularity_->setText(crowd.text);
  if (Sprite* icon = main_->find("popularity")) icon->setTexture(ZupUtility::initTexture(crowd.picture, mainFolder));
}
