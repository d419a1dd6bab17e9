#include "src/net/ZupCallBack.h"

#include "src/app/NotBuilt.h"

ZupCallBack* ZupCallBack::sharedCallBack() {
  notBuilt("ZupCallBack::sharedCallBack");
  return nullptr;
}
