#include "club/deck/BuffManager.h"

#include "foundation/app/DataCenter.h"

static const bool filled = DataCenter::Inst::Fill<BuffManager, &DataCenter::Inst::buffMgr>("buffMgr");

TeamDeckManager& BuffManager::Decks() { return DataCenter::Inst::buffMgr->teamColorMgr; }
