#pragma once
#include "foundation/tables/Table.h"

struct CommonMessageData {
    int TID = 0;
    int messageType = 0;
    int msgStringTID = 0;       // the title
    std::string msgDescString;  // for whoever edits the table
    int msgBoxStringTID = 0;    // the text; {0} is the notification's count
    int moveSceneTID = 0;       // where a tap leads

    COLUMNS(TID, messageType, msgStringTID, msgDescString, msgBoxStringTID, moveSceneTID)
};

// What the notifications of the game say, by their type.
class CommonMessageTBL : public KeyedTable<CommonMessageTBL, CommonMessageData, &CommonMessageData::messageType> {};
