#pragma once
#include "foundation/Singleton.h"
#include "foundation/tables/ITable.h"
#include "foundation/tables/StringList.h"

// The names of the players.
class StringPlayerTBL : public Singleton<StringPlayerTBL>, public ITable {
public:
    static Row<StringData> GetData(int stringID) { return Inst().lstString.GetData(stringID); }
    static const std::string& GetString(int stringID, int language = 0) {
        return Inst().lstString.GetString(stringID, language);
    }

    std::string ToString() const override { return lstString.ToString(); }
    bool Initialize() override;
    void Destroy() override { lstString.Clear(); }

private:
    StringList lstString{"StringPlayerTBL"};
};
