#include "src/data/Shop.h"

#include <algorithm>

Shop& Shop::shown() {
  static auto& shop = *new Shop;
  return shop;
}

std::optional<Clerk> Shop::findClerk(int npcId) const {
  for (const auto* list : {&clerks, &idleClerks})
    if (const auto clerk = std::ranges::find(*list, npcId, &Clerk::npcId); clerk != list->end()) return *clerk;
  return {};
}

void Shop::setLicense(int clerkId, int license) {
  for (Clerk& clerk : clerks)
    if (clerk.id == clerkId) clerk.license = license;
}
