#include "cards/CardManager.h"

#include "foundation/app/DataCenter.h"

static const bool filled = DataCenter::Inst::Fill<CardManager, &DataCenter::Inst::cardMgr>("cardMgr");
