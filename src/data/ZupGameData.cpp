#include "src/data/ZupGameData.h"

ZupGameData* ZupGameData::sharedData() {
  static auto& data = *new Ptr<ZupGameData>(new ZupGameData);
  return data;
}
