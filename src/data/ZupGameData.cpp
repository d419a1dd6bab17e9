#include "src/data/ZupGameData.h"

ZupGameData* ZupGameData::sharedData() {
  static auto* data = new ZupGameData;
  return data;
}
