#include "src/play/hud/HudNumbers.h"

#include <algorithm>

#include "src/app/Text.h"
#include "src/app/ZupUtility.h"
#include "src/app/groupDigits.h"
#include "src/app/maxPlayerLevel.h"
#include "src/app/paths.h"
#include "src/data/DecoPop.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/tables/Levels.h"
#include "src/play/hud/UIMain.h"
#include "src/ui/uiutil.h"

namespace {

constexpr char mainFolder[] = "UI_Resources/Image_UI_main/";
constexpr Point lowerLeftAnchor{0, 0};

template <class T>
bool updateIfChanged(std::optional<T>& shown, const T& current) {
  if (shown == current) return false;
  shown = current;
  return true;
}

OutlinedLabel* addNumber(Node& parent, float fontSize, Point position, Point anchor) {
  auto* label = new OutlinedLabel(fontSize);
  label->setPosition(position);
  label->setAnchor(anchor);
  parent.addChild(label, 1);
  return label;
}

void fillBar(Sprite* bar, int amount, int maximum) {
  if (!bar || !bar->texture()) return;
  const float share =
      maximum > 0 ? std::clamp(static_cast<float>(amount) / static_cast<float>(maximum), 0.f, 1.f) : 0;
  const Size fullSize = bar->texture()->size();
  bar->setTextureRect({0, 0, fullSize.width * share, fullSize.height});
}

/// A text and a picture that say whether many or few customers come. This depends on the shop's popularity. Each row
/// is for shops that have at least `minShare` (from 0 to 1) of the popularity points that are possible at the
/// player's level.
struct CustomerCount {
  double minShare;
  const char* text;
  const char* picture;
};
constexpr CustomerCount customerCounts[] = {{1, "손님수 : 최고", "popul_best"},
                                            {0.7, "손님수 : 많음", "popul_good"},
                                            {0.3, "손님수 : 보통", "popul_normal"},
                                            {0, "손님수 : 적음", "popul_bad"}};

const CustomerCount& customerCountFor(int points, int maxPoints) {
  const float share = static_cast<float>(points) / static_cast<float>(maxPoints);
  return *std::ranges::find_if(customerCounts, [&](const CustomerCount& row) { return share >= row.minShare; });
}

}  // namespace

HudNumbers::HudNumbers(const HudParts& parts, UIMain& widgets) : mainWidgets_(&widgets) {
  constexpr Color plum{180, 64, 130};
  constexpr Point leftAligned{0, 0.5f}, centred{0.5f, 0.5f}, rightAligned{1, 0.5f};
  constexpr float moneyY[] = {307, 285.5f, 264};
  Node& bar = parts[HudParts::topBar];
  for (size_t i = 0; i < money_.size(); ++i) money_[i] = addNumber(bar, 10, {469, moneyY[i]}, rightAligned);
  level_ = addNumber(bar, 13, {47, 307.5f}, leftAligned);
  beautyProducts_ = addNumber(bar, 10, {84, 287}, centred);

  experience_ = new Label("", fontFile, 10, {80, 0}, Label::Align::centre, {135, 97, 244});
  experience_->setPosition({47, 18});
  widgets.experiencePopOver().addChild(experience_);

  popularity_ = addNumber(bar, 10, {32, 262.5f}, leftAligned);
  Node& popOver = widgets.popularityPopOver();
  uiutil::addPicture(popOver, "main-guage-bg_0517", mainFolder, {6, 9})->setAnchor(lowerLeftAnchor);
  popularityBar_ = uiutil::addPicture(popOver, "main-guage_0517", mainFolder, {7, 10});
  popularityBar_->setAnchor(lowerLeftAnchor);
  customersPerHour_ = uiutil::addText(popOver, "", 8, plum, {47, 26});
  popularityPoints_ = addNumber(popOver, 8, {47, 14}, centred);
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
  const int64_t current[] = {player().getM_gold(), player().getM_cash(), player().hearts};
  for (size_t i = 0; i < money_.size(); ++i) {
    constexpr float maxWidth = 60;
    if (!updateIfChanged(moneyShown_[i], current[i])) continue;
    money_[i]->setText(groupDigits(current[i]));
    uiutil::fitText(money_[i], maxWidth);
  }
}

void HudNumbers::showLevel() {
  const int level = player().getM_level();
  if (updateIfChanged(levelShown_, level)) level_->setText("LV. " + IntToStr(level));
}

void HudNumbers::showExperience() {
  const LevelData* row = LevelDataManager::getInstance()->getItemByLevel(player().getM_level());
  // At the highest level, 0 stands for "no more experience is needed".
  const bool isHighestLevel = player().getM_level() >= maxPlayerLevel;
  constexpr int unknown = -1;
  const Progress current{player().getM_Exp(), isHighestLevel ? 0 : row ? row->expMAX : unknown};
  if (!updateIfChanged(experienceShown_, current)) return;
  const auto [experience, needed] = current;
  const bool isFull = needed == 0;
  experience_->setText("경험치\n" + groupDigits(experience) + (isFull ? "" : " / " + groupDigits(needed)));
  // If the needed experience is unknown, the bar stays as it is.
  if (experience < 0 || needed < 0) return;
  fillBar(mainWidgets_->findElement("gauge_exp"), isFull ? 1 : experience, isFull ? 1 : needed);
}

void HudNumbers::showBeautyProducts() {
  const Progress current{player().beautyProducts, player().getM_BMPlimit()};
  if (!updateIfChanged(beautyProductsShown_, current)) return;
  const auto [count, limit] = current;
  fillBar(mainWidgets_->findElement("gauge_mtrl"), count, limit);
  beautyProducts_->setText(groupDigits(count) + " / " + groupDigits(limit));
}

void HudNumbers::showPopularity() {
  const DecoPop::Points& countedPoints = DecoPop::points();
  const Popularity current{countedPoints.furniture, countedPoints.clothes, player().getM_level()};
  if (!updateIfChanged(popularityShown_, current)) return;
  const int points = DecoPop::getCurrentPopPoint();
  const int maxPoints = DecoPop::getPopPointMax();
  fillBar(popularityBar_, points, maxPoints);
  customersPerHour_->setText("시간당 " + IntToStr(player().getGuestNumberPerHour()) + "명 방문");
  popularityPoints_->setText(groupDigits(points) + " / " + groupDigits(maxPoints));
  if (maxPoints == 0) return popularity_->setText("");
  const CustomerCount& customerCount = customerCountFor(points, maxPoints);
  popularity_->setText(customerCount.text);
  if (Sprite* icon = mainWidgets_->findElement("popularity"))
    icon->setTexture(ZupUtility::initTexture(customerCount.picture, mainFolder));
}
