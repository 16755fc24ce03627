#pragma once
#include "foundation/tables/Table.h"

struct ServerAlertStringData {
    int TID = 0;  // a return code of the server
    std::string value;
    int type = 0;

    COLUMNS(TID, value, type)
};

// What the player is told when the server refuses something.
class ServerAlertStringTBL
    : public KeyedTable<ServerAlertStringTBL, ServerAlertStringData, &ServerAlertStringData::TID> {
public:
    static const std::string& GetString(int code);  // empty when there is none
};
