#pragma once

#include "src/data/inventories/Inventory.h"
#include "src/data/tables/Collections.h"
#include "src/data/tables/Staff.h"

/// How many things the player has collected for each collection event.
class CollectInven : public CountedInventory<CollectDataManager, CollectInven> {};

/// Presents for the clerks. The player can't get any yet.
class NpcGiftInven : public CountedInventory<NpcGiftManager, NpcGiftInven> {};
