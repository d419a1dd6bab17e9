#include <algorithm>

#include "src/data/tables/Furnitures.h"
#include "src/ui/PlayStage.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/map/CIsometricMap.h"
#include "src/world/people/GCharacterManager.h"
#include "src/world/people/GuestAction.h"
#include "src/world/people/Services.h"
#include "tools/screens/Gallery.h"

namespace {

using namespace people;

/// Something that customers do on a piece of furniture.
struct Demo {
  std::string name;
  int step;
  int piece;  // the furniture's number in its table
};
const Demo defaultDemos[] = {{"shampoo", shampoo, 10006}, {"cut", cut, 9006},
                             {"dye", dye, 9006},          {"dry", dry, 9006},
                             {"perm", perm, 11001},       {"makeup", makeup, 13001},
                             {"nail", nail, 14001},       {"massage", massage, 17001},
                             {"tanning", tanning, 18001}, {"footcare", footcare, 18101},
                             {"spa", spa, 18201},         {"henna", henna, 18301},
                             {"sofa", noStep, 15003}};

constexpr IntPoint middle{10, 36};

/// A film strip: pictures of consecutive moments in rows. All sizes are in pixels.
struct Strip {
  int columns, rows, width, height;
  int pixelsAboveFeet;  // how far the middle of a picture is above people's feet
  int framesBetween;    // the number of frames from one picture to the next
};

/// The sex and the hairstyle of a customer and of the clerk who serves the customer. With each cast, the clerk's
/// hands must be visible and reach the customer.
struct Cast {
  int customersSex, customersHair, clerksSex, clerksHair;
};
constexpr Cast casts[] = {{woman, 127, man, 105}, {woman, 217, woman, 60}, {man, 105, woman, 217}};

/// A shop with one piece of furniture, whose people do only what they are told.
class Studio {
 public:
  explicit Studio(Gallery& gallery) : gallery(gallery), shop_(gallery.shop) {}

  Gallery& gallery;

  void furnish(const std::vector<SampleShop::Piece>& pieces) {
    for (const auto& person : shop_.characters.getM_charInstance()) person->leaveMap();
    shop_.characters.deleteAllPlayer();
    shop_.furnish(18, pieces);
  }

  GCharacter& addPerson(int type, int sex, int job) {
    const int clothes = (sex == man ? 130 : 100) + 3 * type;
    GCharacter& person = *shop_.characters.addChar(type, sex, clothes, job);
    person.setCharClothType(clothes);
    PlayStage::objectLayer()->addChild(person.m_zupCharacter);
    return person;
  }

  /// Points the camera at the people on the map, or at the middle between them.
  void aimCamera() {
    constexpr Point feet{25, 8};  // measured from the corner of a doll
    CIsometricMap::sharedMap()->lookAt(middle, 2.4f);
    const auto& people = shop_.characters.getM_charInstance();
    feet_ = {};
    for (const auto& person : people) feet_ = feet_ + person->m_zupCharacter->toWindow().apply(feet);
    feet_ = feet_ * (pixelsPerPoint / static_cast<float>(people.size()));
  }

  void film(const Strip& strip, const std::string& name, bool live = false) {
    Pixels all(strip.columns * strip.width, strip.rows * strip.height);
    film(strip, all, 0, live);
    gallery.savePixels(all, name);
  }
  /// Adds pictures to `all`, beginning with row `firstRow`. If `live` is true, people act by themselves. Otherwise
  /// only the animations of their dolls go on.
  void film(const Strip& strip, Pixels& all, int firstRow, bool live) {
    shop_.shopPeople.reorderObjectInShop();
    for (int i = 0; i < 2; ++i) {  // people appear when their pictures have been read
      animateDolls();
      gallery.stage.run(0.05);
    }
    for (int moment = 0; moment < strip.columns * strip.rows; ++moment) {
      gallery.stage.frame();
      const Pixels now = director::renderPicture();
      const int left = static_cast<int>(feet_.x) - strip.width / 2,
                top = std::max(now.height - static_cast<int>(feet_.y) - strip.height / 2 - strip.pixelsAboveFeet, 0);
      for (int y = 0; y < strip.height; ++y)
        std::copy_n(
            now.at(left, top + y), strip.width * 4,
            all.at(moment % strip.columns * strip.width, (firstRow + moment / strip.columns) * strip.height + y));
      for (int i = 0; i < strip.framesBetween; ++i) live ? shop_.step() : animateDolls();
    }
  }

 private:
  void animateDolls() {
    for (const auto& person : shop_.characters.getM_charInstance()) person->m_zupCharacter->goOneFrame();
  }

  SampleShop& shop_;
  Point feet_;  // in the window's pixels
};

/// Films a service: a row for each cast, and again with the furniture turned round.
void showService(Studio& studio, const Demo& demo) {
  constexpr Strip strip{7, 1, 320, 400, 120, 7};
  const ServiceStep& service = *services::of(demo.step);
  CFurnitureMng& pieces = *CFurnitureMng::sharedMng();
  for (int variant = 0; variant < service.clerkPose.variantCount; ++variant) {
    Pixels all(strip.columns * strip.width, 2 * static_cast<int>(std::size(casts)) * strip.height);
    int row = 0;
    for (const int direction : {0, 1})
      for (const Cast& cast : casts) {
        studio.furnish({{middle.x, middle.y, demo.piece, service.furniture, direction}});
        GCharacter& guest = studio.addPerson(customer, cast.customersSex, noJob);
        GCharacter& servingClerk = studio.addPerson(clerk, cast.clerksSex, service.job);
        guest.m_zupCharacter->setClothesWithSubParts(CzupCharacter::hair, cast.customersHair);
        servingClerk.m_zupCharacter->setClothesWithSubParts(CzupCharacter::hair, cast.clerksHair);
        guest.m_curTargetKind = service.furniture;
        guest.teleportTo(*pieces.getLocationForAI(service.furniture, guest.m_chaIndex));
        guest.showSeatedPose(service.pose);
        servingClerk.m_occupied_char_id = guest.m_chaIndex;
        servingClerk.teleportTo(*pieces.GetPosOccupiedFurniture(guest.m_chaIndex, service.furniture));
        servingClerk.showWorkPose(service.clerkPose, service.furniture, variant);
        studio.aimCamera();
        studio.film(strip, all, row++, false);
      }
    studio.gallery.savePixels(all, demo.name + (variant ? "-" + std::to_string(variant + 1) : ""));
  }
}

/// Films somebody who gets up and sits down again, for a service or on the sofa.
void showSitting(Studio& studio, const Demo& demo) {
  constexpr Strip strip{12, 2, 260, 400, 110, 1};
  const ServiceStep* service = services::of(demo.step);
  const int kind = service ? service->furniture : furniture::sofa;
  studio.furnish({{middle.x, middle.y, demo.piece, kind}});
  GCharacter& guest = studio.addPerson(customer, woman, noJob);
  guest.m_curTargetKind = kind;
  const IntPoint seat = *CFurnitureMng::sharedMng()->getLocationForAI(kind, guest.m_chaIndex);
  guest.teleportTo(seat);
  guest.showSeatedPose(service ? service->pose : services::seatOf(kind).restPose);
  studio.aimCamera();
  guest.walkTo(grid::neighbour(seat, grid::downRight), GuestAction::listenToAdvice);
  studio.film(strip, demo.name + "-up", true);
  if (service) {
    guest.m_waitService = service->step;
    guest.m_license = SampleShop::licenceOf(service->step);
  }
  guest.walkToSeat(seat, service ? GuestAction::sitDownForService : GuestAction::sitDown);
  studio.film(strip, demo.name + "-down", true);
  if (!service) return;
  guest.showResult();
  guest.continueWith(GuestAction::presentResult);
  studio.film(strip, demo.name + "-done", true);
}

void showMovement(Studio& studio, int number) {
  constexpr int firstStandingAnimation = 20;
  studio.furnish({});
  GCharacter& person = studio.addPerson(customer, number % 2 ? man : woman, noJob);
  person.m_zupCharacter->setAnimation(number);
  person.teleportTo(middle);
  studio.aimCamera();
  studio.film({9, 2, 200, 320, 80, number < firstStandingAnimation ? 1 : 6}, std::to_string(number));
}

/// Returns what to film: on the furniture from the command line, or else on one piece of each kind.
std::vector<Demo> demosFor(const Gallery& gallery) {
  const auto kindOf = [](int piece) {
    const FurnitureData* row = FurnituresManager::getInstance()->getItemByID(piece);
    return row ? row->kind : -1;
  };
  std::vector<Demo> wanted;
  for (const Demo& demo : defaultDemos)
    for (const int piece : gallery.numbersOr({demo.piece}))
      if (kindOf(piece) == kindOf(demo.piece))
        wanted.push_back({demo.name + "-" + std::to_string(piece), demo.step, piece});
  return wanted;
}

const GallerySection work("services", [](Gallery& gallery) {
  Studio studio(gallery);
  for (const Demo& demo : demosFor(gallery))
    if (demo.step != noStep) showService(studio, demo);
});

const GallerySection sitting("sitting", [](Gallery& gallery) {
  Studio studio(gallery);
  for (const Demo& demo : demosFor(gallery)) showSitting(studio, demo);
});

/// Films people who walk, wait and react to the player's advice. Numbers on the command line select other animations.
const GallerySection movements("movements", [](Gallery& gallery) {
  Studio studio(gallery);
  for (const int number : gallery.numbersOr(
           {0, 1, 2, 3, 4, 545, 550, 585, 540, 680, 55, 555, 560, 565, 570, 305, 320, 310, 300, 270, 180}))
    showMovement(studio, number);
});

}  // namespace
