#include "src/data/Shop.h"

Shop& Shop::shown() {
  static auto& shop = *new Shop;
  return shop;
}
