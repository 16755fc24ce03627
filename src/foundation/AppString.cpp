#include "foundation/AppString.h"

#include "foundation/tables/ServerAlertStringTBL.h"
#include "foundation/tables/StringPlayerTBL.h"
#include "foundation/tables/StringTBL.h"

bool AppString::Initialize() {
    Destroy();
    return Inst().lstString.Load("AppStringTBL") && Inst().lstString.Load("TranslatedString");
}

const std::string& AppString::GetString(int stringID, int countryType) {
    if (auto& text = StringTBL::GetString(stringID, countryType); !text.empty()) return text;
    if (auto& text = Inst().lstString.GetString(stringID, countryType); !text.empty()) return text;
    return ServerAlertStringTBL::GetString(stringID);
}

std::string AppString::GetPlayerString(int stringID, int countryType) {
    return StringPlayerTBL::GetString(stringID, countryType);
}
