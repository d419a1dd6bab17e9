#pragma once

#include <tuple>

#include "src/data/tables/Advice.h"
#include "src/data/tables/AllClean.h"
#include "src/data/tables/Boxes.h"
#include "src/data/tables/Clothes.h"
#include "src/data/tables/Collections.h"
#include "src/data/tables/Furnitures.h"
#include "src/data/tables/Levels.h"
#include "src/data/tables/Licences.h"
#include "src/data/tables/Materials.h"
#include "src/data/tables/Notices.h"
#include "src/data/tables/Offers.h"
#include "src/data/tables/QuestChains.h"
#include "src/data/tables/ShopClasses.h"
#include "src/data/tables/ShopSizes.h"
#include "src/data/tables/Staff.h"
#include "src/data/tables/Talk.h"

/// One manager for each table. Creating the tuple makes the records of all tables from the loaded files.
using AllTables =
    std::tuple<StyleAdviceManager, StyleAdviceMentManager, AllCleanDataManager, BoxListDataManager,
               BoxItemsDataManager, CharacItemsManager, CollectDataManager, FurnituresManager, LevelDataManager,
               LevelCapManager, LevelUpMentManager, LicenseManager, LicenseSetManager, LicenseMtrlManager,
               LicenseMtrlDropManage, BeautyMtrlManager, NoticeDataManager, NewServiceDataManager, SoundManager,
               CashDataManager, GoldDataManager, DailySaleDataManager, MonthSaleDataManager, AlbaReqExtendDataManager,
               ExtQuestInfoManger, EventQuestInfoManger, ShopClassManager, ShopClassMentManager, NpcManager,
               NpcGiftManager, PopularityManager, ShopSizeManager, CNpcMentDataManager, TrainingManager,
               ServiceMentManager, pirkoMessageManager>;
