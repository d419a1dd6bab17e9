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

/// A kind of furniture that clerks work at. Each kind has a message for when the shop has none of it. The message's
/// number is licenceMessages::noFurniture plus the index in `workFurniture`.
struct WorkFurniture {
  int kind;
  const char* name;
};
constexpr WorkFurniture workFurniture[] = {{furniture::cut, "컷"},          {furniture::shampoo, "샴푸"},
                                           {furniture::perm, "퍼머"},       {furniture::nail, "네일아트"},
                                           {furniture::makeup, "메이크업"}, {furniture::massage, "마사지"},
                                           {furniture::tanning, "태닝"},    {furniture::footcare, "풋케어"},
                                           {furniture::spa, "스파"},        {furniture::henna, "헤나"}};

/// A service that clerks can offer. Each has a message for when all its furniture is in use. The message's number is
/// licenceMessages::tooLittleFurniture plus the index in services().
struct Service {
  int licenceKind;
  const char* name;
  /// The kinds of furniture that clerks work at. The shop needs at least one piece of each kind, and every piece has
  /// room for one clerk. Services with the same list share the pieces.
  std::vector<int> workplaces;
  std::vector<int> alsoNeeded = {};  // other furniture that has to be in the shop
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

const WorkFurniture& workFurnitureOf(int kind) {
  return *std::ranges::find(workFurniture, kind, &WorkFurniture::kind);
}

int countOf(const std::map<int, int>& counts, int kind) {
  const auto count = counts.find(kind);
  return count == counts.end() ? 0 : count->second;
}

/// Lists the names with the word "or" between them.
std::string furnitureNames(const std::vector<int>& kinds) {
  std::string names;
  for (const int kind : kinds) names += (names.empty() ? "" : " 또는 ") + std::string(workFurnitureOf(kind).name);
  return names;
}

const XmlMessages limitMessages([] {
  std::vector<XmlMessage> rows;
  for (const auto& [kind, first, second] : workLimits::createMessages())
    rows.push_back({.kind = kind,
                    .script = smallMessage::script,
                    .title = {smallMessage::largeFirstLine, first, 11},
                    .message = {smallMessage::largeSecondLine, second, 11}});
  return rows;
}());

}  // namespace

workLimits::Counts workLimits::Counts::ofShop() {
  Counts counts;
  for (const auto& [kind, name] : workFurniture)
    counts.pieces[kind] = CFurnitureMng::sharedMng()->getFurnitureCount(kind);
  for (const WorkData* work : WorkInven::getInstance()->work_get_LicenseList())  // the running work
    if (const LicenseData* licence = LicenseManager::getInstance()->getItemByID(work->nLicenseID))
      ++counts.clerks[licence->Kind];
  return counts;
}

int workLimits::missingFurnitureMessage(int licenceKind, const Counts& counts) {
  const auto service = std::ranges::find(services(), licenceKind, &Service::licenceKind);
  if (service == services().end()) return 0;
  for (const auto* needed : {&service->alsoNeeded, &service->workplaces})
    for (const int kind : *needed)
      if (countOf(counts.pieces, kind) == 0)
        return licenceMessages::noFurniture + static_cast<int>(&workFurnitureOf(kind) - std::begin(workFurniture));

  int workplaceCount = 0, clerkCount = 0;
  for (const int kind : service->workplaces) workplaceCount += countOf(counts.pieces, kind);
  for (const Service& other : services())
    if (other.workplaces == service->workplaces) clerkCount += countOf(counts.clerks, other.licenceKind);
  if (clerkCount < workplaceCount) return 0;
  return licenceMessages::tooLittleFurniture + static_cast<int>(service - services().begin());
}

std::string workLimits::missingFurnitureText(int licenceKind, const Counts& counts) {
  using namespace licenceMessages;
  const int messageKind = missingFurnitureMessage(licenceKind, counts);
  if (messageKind == 0) return "";
  const std::string missing = messageKind < tooLittleFurniture
                                  ? workFurniture[messageKind - noFurniture].name
                                  : furnitureNames(services()[messageKind - tooLittleFurniture].workplaces);
  return missing + " 가구가 부족해요";
}

std::vector<workLimits::Message> workLimits::createMessages() {
  std::vector<Message> all;
  int kind = licenceMessages::noFurniture;
  for (const WorkFurniture& piece : workFurniture) {
    const std::string name = piece.name;
    all.push_back({kind++, "샵에 " + name + " 가구가 없어 일 시킬 수 없습니다.", name + " 가구를 설치하세요."});
  }
  kind = licenceMessages::tooLittleFurniture;
  for (const Service& service : services())
    all.push_back({kind++, furnitureNames(service.workplaces) + " 가구의 수가 부족해",
                   std::string("더 이상 ") + service.name + " 서비스를 추가할 수 없습니다."});
  return all;
}
