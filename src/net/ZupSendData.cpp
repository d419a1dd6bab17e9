#include "src/net/ZupSendData.h"

#include "src/app/NotBuilt.h"

void ZupSendData::initMutex() { notBuilt("ZupSendData::initMutex"); }
