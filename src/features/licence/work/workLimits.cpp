#include "src/features/licence/work/workLimits.h"

#include <algorithm>
#include <iterator>

#include "src/app/FurnitureKind.h"
#include "src/data/inventories/WorkInven.h"
#include "src/data/tables/Licences.h"
#include "src/features/licence/licenceMessages.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/people/People.h"

namespace {

/// Furniture that clerks work at. If it is missing, the number of the message about that is noFurniture plus its
/// index in `pieces`.
struct Piece {
  int kind;
  const char* name;
};
constexpr Piece pieces[] = {{furniture::cut, "컷"},          {furniture::shampoo, "샴푸"},
                            {furniture::perm, "퍼머"},       {furniture::nail, "네일아트"},
                            {furniture::makeup, "메이크업"}, {furniture::massage, "마사지"},
                            {furniture::tanning, "태닝"},    {furniture::footcare, "풋케어"},
                            {furniture::spa, "스파"},        {furniture::henna, "헤나"}};

/// A service that clerks can offer. If there is no furniture for another clerk, the number of the message about that
/// is tooLittleFurniture plus the index of the service.
struct Service {
  int licence;
  const char* name;
  std::vector<int> rooms;  // one clerk can work for each piece of these; services with the same list share them
  std::vector<int> besides = {};  // other furniture that has to be in the shop
};

const std::vector<Service>& services() {
  static const std::vector<int> chairAndBasin{furniture::cut, furniture::shampoo};
  static const std::vector<Service> all{{people::cut, "컷", chairAndBasin},
                                        {people::dye, "염색", chairAndBasin},
                                        {people::perm, "퍼머", {furniture::perm}, chairAndBasin},
                                        {people::nail, "네일아트", {furniture::nail}},
                                        {people::makeup, "메이크업", {furniture::makeup}},
                                        {people::massage, "마사지", {furniture::massage}},
                                        {people::tanning, "태닝", {furniture::tanning}},
                                        {people::footcare, "풋케어", {furniture::footcare}},
                                        {people::spa, "스파", {furniture::spa}},
                                        {people::henna, "헤나", {furniture::henna}}};
  return all;
}

const Piece& pieceOf(int kind) { return *std::ranges::find(pieces, kind, &Piece::kind); }

int countOf(const std::map<int, int>& counts, int kind) {
  const auto count = counts.find(kind);
  return count == counts.end() ? 0 : count->second;
}

std::string namesOf(const std::vector<int>& furniture) {
  std::string names;
  for (const int kind : furniture) names += (names.empty() ? "" : " 또는 ") + std::string(pieceOf(kind).name);
  return names;
}

const XmlMessages limits([] {
  std::vector<XmlMessage> rows;
  for (const auto& [kind, first, second] : workLimits::messages())
    rows.push_back({.kind = kind,
                    .script = smallMessage::script,
                    .title = {smallMessage::above, first, 11},
                    .message = {smallMessage::below, second, 11}});
  return rows;
}());

}  // namespace

workLimits::Counts workLimits::Counts::ofShop() {
  Counts counts;
  for (const auto& [kind, name] : ::pieces) counts.pieces[kind] = CFurnitureMng::sharedMng()->getFurnitureCount(kind);
  for (const WorkData* work : WorkInven::getInstance()->work_get_LicenseList())
    if (const LicenseData* licence = LicenseManager::getInstance()->getItemByID(work->nLicenseID))
      ++counts.clerks[licence->Kind];
  return counts;
}

int workLimits::obstacle(int licenceKind, const Counts& counts) {
  const auto service = std::ranges::find(services(), licenceKind, &Service::licence);
  if (service == services().end()) return 0;
  for (const auto* needed : {&service->besides, &service->rooms})
    for (const int kind : *needed)
      if (countOf(counts.pieces, kind) == 0)
        return licenceMessages::noFurniture + static_cast<int>(&pieceOf(kind) - std::begin(pieces));

  int room = 0, clerks = 0;
  for (const int kind : service->rooms) room += countOf(counts.pieces, kind);
  for (const Service& other : services())
    if (other.rooms == service->rooms) clerks += countOf(counts.clerks, other.licence);
  if (clerks < room) return 0;
  return licenceMessages::tooLittleFurniture + static_cast<int>(service - services().begin());
}

std::string workLimits::shortage(int licenceKind, const Counts& counts) {
  using namespace licenceMessages;
  const int why = obstacle(licenceKind, counts);
  if (why == 0) return "";
  const std::string missing =
      why < tooLittleFurniture ? pieces[why - noFurniture].name : namesOf(services()[why - tooLittleFurniture].rooms);
  return missing + " 가구가 부족해요";
}

std::vector<workLimits::Message> workLimits::messages() {
  std::vector<Message> all;
  int kind = licenceMessages::noFurniture;
  for (const Piece& piece : pieces) {
    const std::string name = piece.name;
    all.push_back({kind++, "샵에 " + name + " 가구가 없어 일 시킬 수 없습니다.", name + " 가구를 설치하세요."});
  }
  kind = licenceMessages::tooLittleFurniture;
  for (const Service& service : services())
    all.push_back({kind++, namesOf(service.rooms) + " 가구의 수가 부족해",
                   std::string("더 이상 ") + service.name + " 서비스를 추가할 수 없습니다."});
  return all;
}
