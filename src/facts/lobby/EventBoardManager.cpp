#include "facts/lobby/EventBoardManager.h"

#include "foundation/app/DataCenter.h"

static const bool eventBoardFilled =
    DataCenter::Inst::Fill<EventBoardManager, &DataCenter::Inst::eventBoardMgr>("eventBoardMgr");

void EventBoardManager::Initialize() { *this = {}; }
