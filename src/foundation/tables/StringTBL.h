#pragma once
#include "foundation/Singleton.h"
#include "foundation/tables/ITable.h"
#include "foundation/tables/StringList.h"

// The texts of the screens. AppString finds those that are there before tables are loaded, too.
class StringTBL : public Singleton<StringTBL>, public ITable {
public:
    static const std::string& GetString(int stringID, int language = 0) {
        return Inst().lstString.GetString(stringID, language);
    }

    std::string ToString() const override { return lstString.ToString(); }
    bool Initialize() override;
    void Destroy() override { lstString.Clear(); }

private:
    StringList lstString{"String"};
};
