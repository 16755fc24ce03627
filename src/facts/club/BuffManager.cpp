#include "facts/club/BuffManager.h"

#include "foundation/app/DataCenter.h"

static const bool buffsFilled = DataCenter::Inst::Fill<BuffManager, &DataCenter::Inst::buffMgr>("buffMgr");

TeamDeckManager& BuffManager::Decks() { return DataCenter::Inst::buffMgr->deckMgr; }
