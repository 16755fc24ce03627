#pragma once
#include <string>

#include "foundation/Singleton.h"
#include "foundation/tables/StringList.h"

// Finds the text of an id wherever it stands: in the string tables, among the few texts that are there before tables
// are loaded, among the server's alerts.
class AppString : public Singleton<AppString> {
public:
    static bool Initialize();
    static void Destroy() { Inst().lstString.Clear(); }

    static const std::string& GetString(int stringID, int countryType = 0);  // empty when there is none
    static std::string GetPlayerString(int stringID, int countryType = 0);

private:
    StringList lstString{"AppStringTBL"};
};
