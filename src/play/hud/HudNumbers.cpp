#include "src/play/hud/HudNumbers.h"

#include <algorithm>

#include "src/app/Text.h"
#include "src/app/ZupUtility.h"
#include "src/app/groupDigits.h"
#include "src/app/paths.h"
#include "src/data/DecoPop.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/tables/Levels.h"
#include "src/play/hud/UIMain.h"
#include "src/ui/uiutil.h"

namespace {

constexpr char mainFolder[] = "UI_Resources/Image_UI_main/";
constexpr Point corner{0, 0};

/// Whether `now` differs from the value that is shown. If so, stores it in `shown`.
template <class T>
bool updateIfChanged(std::optional<T>& shown, const T& now) {
  if (shown == now) return false;
  shown = now;
  return true;
}

OutlinedLabel* addNumber(Node& parent, float fontSize, Point at, Point anchor) {
  auto* figure = new OutlinedLabel(fontSize);
  figure->setPosition(at);
  figure->setAnchor(anchor);
  parent.addChild(figure, 1);
  return figure;
}

/// Shows as much of a bar's picture as `amount` is of `all`.
void fill(Sprite* bar, int amount, int all) {
  if (!bar || !bar->texture()) return;
  const float part = all > 0 ? std::clamp(static_cast<float>(amount) / static_cast<float>(all), 0.f, 1.f) : 0;
  const Size whole = bar->texture()->size();
  bar->setTextureRect({0, 0, whole.width * part, whole.height});
}

/// How the HUD describes the number of customers. `from` is the lowest popularity for a row, as a share of the
/// highest possible one.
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

HudNumbers::HudNumbers(const HudParts& parts, UIMain& main) : main_(&main) {
  constexpr Color plum{180, 64, 130};
  constexpr Point toTheLeft{0, 0.5f}, middle{0.5f, 0.5f}, toTheRight{1, 0.5f};
  constexpr float lines[] = {307, 285.5f, 264};
  Node& bar = parts[HudParts::money];
  for (size_t i = 0; i < money_.size(); ++i) money_[i] = addNumber(bar, 10, {469, lines[i]}, toTheRight);
  level_ = addNumber(bar, 13, {47, 307.5f}, toTheLeft);
  products_ = addNumber(bar, 10, {84, 287}, middle);

  experience_ = new Label("", fontFile, 10, {80, 0}, Label::Align::centre, {135, 97, 244});
  experience_->setPosition({47, 18});
  main.experiencePopOver().addChild(experience_);

  popularity_ = addNumber(bar, 10, {32, 262.5f}, toTheLeft);
  Node& popOver = main.popularityPopOver();
  uiutil::addPicture(popOver, "main-guage-bg_0517", mainFolder, {6, 9})->setAnchor(corner);
  popularityBar_ = uiutil::addPicture(popOver, "main-guage_0517", mainFolder, {7, 10});
  popularityBar_->setAnchor(corner);
  customersPerHour_ = uiutil::addText(popOver, "", 8, plum, {47, 26});
  popularityPoints_ = addNumber(popOver, 8, {47, 14}, middle);
}

void HudNumbers::update() {
  if (isVisitingFriend()) return;
  showLevel();
  showMoney();
  showExperience();
  showBeautyProducts();
  showPopularity();
}

void HudNumbers::showMoney() {
  const int64_t now[] = {player().getM_gold(), player().getM_cash(), player().hearts};
  for (size_t i = 0; i < money_.size(); ++i) {
    constexpr float maxWidth = 60;
    if (!updateIfChanged(moneyShown_[i], now[i])) continue;
    money_[i]->setText(groupDigits(now[i]));
    uiutil::fitText(money_[i], maxWidth);
  }
}

void HudNumbers::showLevel() {
  const int level = player().getM_level();
  if (updateIfChanged(levelShown_, level)) level_->setText("LV. " + IntToStr(level));
}

void HudNumbers::showExperience() {
  const LevelData* row = LevelDataManager::getInstance()->getItemByLevel(player().getM_level());
  const bool isLast = player().getM_level() >= ZupGameData::maxLevel;
  const Progress now{player().getM_Exp(), isLast ? 0 : row ? row->expMAX : -1};
  if (!updateIfChanged(experienceShown_, now)) return;
  const auto [experience, all] = now;
  const bool isFull = all == 0;  // there is no higher level
  experience_->setText("경험치\n" + groupDigits(experience) + (isFull ? "" : " / " + groupDigits(all)));
  if (experience < 0 || all < 0) return;
  fill(main_->find("gauge_exp"), isFull ? 1 : experience, isFull ? 1 : all);
}

void HudNumbers::showBeautyProducts() {
  const Progress now{player().beautyProducts, player().getM_BMPlimit()};
  if (!updateIfChanged(productsShown_, now)) return;
  const auto [count, limit] = now;
  fill(main_->find("gauge_mtrl"), count, limit);
  products_->setText(groupDigits(count) + " / " + groupDigits(limit));
}

void HudNumbers::showPopularity() {
  const DecoPop::Points& counted = DecoPop::points();
  const Popularity now{counted.furniture, counted.clothes, player().getM_level()};
  if (!updateIfChanged(popularityShown_, now)) return;
  const int points = DecoPop::getCurrentPopPoint();
  const int most = DecoPop::getPopPointMax();
  fill(popularityBar_, points, most);
  customersPerHour_->setText("시간당 " + IntToStr(player().getGuestNumberPerHour()) + "명 방문");
  popularityPoints_->setText(groupDigits(points) + " / " + groupDigits(most));
  if (most == 0) return popularity_->setText("");
  const Crowd& crowd = crowdFor(points, most);
  popularity_->setText(crowd.text);
  if (Sprite* icon = main_->find("popularity")) icon->setTexture(ZupUtility::initTexture(crowd.picture, mainFolder));
}
