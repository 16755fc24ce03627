/*
 * Registers the club manager with the data center during static initialization.
 */
#include "club/MyClubManager.h"

#include "foundation/app/DataCenter.h"

static const bool filled = DataCenter::Inst::Fill<MyClubManager, &DataCenter::Inst::myClubMgr>("myClubMgr");
