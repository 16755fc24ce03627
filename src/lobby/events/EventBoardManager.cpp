#include "lobby/events/EventBoardManager.h"

#include "foundation/app/DataCenter.h"

static const bool filled = DataCenter::Inst::Fill<EventBoardManager, &DataCenter::Inst::eventBoardMgr>("eventBoardMgr");

void EventBoardManager::Initialize() { *this = {}; }
