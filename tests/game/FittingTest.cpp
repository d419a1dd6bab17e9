#include "src/features/staff/dressing/Fitting.h"

#include <gtest/gtest.h>

#include "src/world/people/People.h"
#include "tests/Stage.h"
#include "tests/game/Tables.h"

namespace {

using enum CharacItemsData::Kinds;
using Garment = std::pair<int, int>;  // kind and type

std::map<std::string, std::string> row(Garment garment, int price, int cash, int popularity) {
  return {{"Kind", std::to_string(garment.first)},
          {"Type", std::to_string(garment.second)},
          {"price", std::to_string(price)},
          {"cash", std::to_string(cash)},
          {"Popularity_Point", std::to_string(popularity)}};
}

class FittingRoom : public testing::Test {
 protected:
  FittingRoom() {
    loadTable("CharacItems.plist",
              {row({top, 4}, 100, 1, 2), row({top, 20}, 0, 0, 1), row({top, 62}, 0, 0, 1),
               row({bottom, 22}, -1, 3, 5), row({bottom, 215}, 0, 0, 1), row({bottom, 187}, 0, 0, 1),
               row({onePiece, 375}, 500, 2, 9), row({onePiece, 376}, -1, 7, 20), row({hat, 28}, 50, 0, 4),
               row({hat, 29}, 70, 0, 1), row({hat, 0}, 0, 0, 0)});
  }

  struct Result {
    std::vector<Garment> tried;
    int64_t gold, cash;
    int popularity;
    bool operator==(const Result&) const = default;
  };
  static Result tryOn(Fitting& fitting, const std::vector<Garment>& tapped) {
    for (const auto& [kind, type] : tapped)
      fitting.tryOn(*CharacItemsManager::getInstance()->getItemByKindAndType(kind, type));
    Result result{{},
                  priceOf(fitting.triedOn(), Money::gold).amount,
                  priceOf(fitting.triedOn(), Money::cash).amount,
                  fitting.addedPopularity()};
    for (const CharacItemsData* garment : fitting.triedOn()) result.tried.emplace_back(garment->Kind, garment->Type);
    return result;
  }

  Stage stage;
};

TEST_F(FittingRoom, GarmentReplacesClothesThatCannotBeWornWithIt) {
  CzupCharacter::Items twoPieces{}, dress{};
  twoPieces[CzupCharacter::chest] = 4;
  twoPieces[CzupCharacter::hips] = 22;
  dress[CzupCharacter::chest] = 375;
  dress[CzupCharacter::hips] = 359;  // the lower half of the dress, which can't be bought alone
  const struct {
    const char* what;
    int sex;
    CzupCharacter::Items own;
    std::vector<Garment> tapped;
    Result result;
  } cases[] = {
      {"nothing", people::woman, dress, {}, {{}, 0, 0, 0}},
      {"two hats", people::woman, twoPieces, {{hat, 28}, {hat, 29}}, {{{hat, 29}}, 70, 0, 1}},
      {"a dress over both halves",
       people::woman,
       {},
       {{top, 4}, {bottom, 22}, {onePiece, 375}},
       {{{onePiece, 375}}, 500, 0, 9}},
      {"another dress, for cash alone", people::woman, dress, {{onePiece, 376}}, {{{onePiece, 376}}, 0, 7, 11}},
      {"a top over a dress", people::woman, dress, {{top, 4}}, {{{top, 4}, {bottom, 215}}, 100, 0, -6}},
      {"a bottom over a dress", people::woman, dress, {{bottom, 22}}, {{{bottom, 22}, {top, 20}}, 0, 3, -3}},
      {"a man's top over a suit", people::man, dress, {{top, 4}}, {{{top, 4}, {bottom, 187}}, 100, 0, -6}},
      {"a man's bottom over a suit", people::man, dress, {{bottom, 22}}, {{{bottom, 22}, {top, 62}}, 0, 3, -3}},
      {"a top and a bottom over a dress",
       people::woman,
       dress,
       {{top, 4}, {bottom, 22}},
       {{{top, 4}, {bottom, 22}}, 100, 3, -2}},
      {"a top over a dress that was only tried on",
       people::woman,
       twoPieces,
       {{onePiece, 375}, {top, 4}},
       {{{bottom, 215}}, 0, 0, -4}},
      {"her own top after another one", people::woman, twoPieces, {{top, 20}, {top, 4}}, {{}, 0, 0, 0}},
      {"a hat that is taken off again", people::woman, twoPieces, {{hat, 28}, {hat, 0}}, {{}, 0, 0, 0}},
  };
  for (const auto& [what, sex, own, tapped, result] : cases) {
    Fitting fitting(sex, own);
    EXPECT_TRUE(tryOn(fitting, tapped) == result) << what;
  }
}

}  // namespace
