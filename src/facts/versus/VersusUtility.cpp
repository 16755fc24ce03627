#include "facts/versus/VersusUtility.h"

#include "cards/rules/NameRules.h"
#include "facts/versus/MyClubVersusGroupTBL.h"
#include "facts/versus/Versus.h"
#include "foundation/AppString.h"
#include "runtime/base/Utf.h"

int MyClub::Utility::GetVersusTitle(VersusType type) {
    constexpr int action = 930269, highlight = 930267;
    return type == VersusType::Action ? action : highlight;
}

std::string MyClub::Utility::GetVersusGradeName(const VersusInfo& ladder) {
    return GetVersusGradeName(ladder.curRank.grade);
}

std::string MyClub::Utility::GetVersusGradeName(int grade) {
    auto group = MyClubVersusGroupTBL::GetData(grade);
    return group ? AppString::GetString(group->stringID) : "";
}

std::string MyClub::Utility::GetVersusGradeIcon(const VersusInfo& ladder) {
    auto grade = MyClubVersusGroupTBL::GetData(ladder.curRank.grade);
    return grade ? grade->icon : "";
}

std::string MyClub::Utility::AccountNamePlusDots(std::string_view name) {
    constexpr int longName = 11, cut = 5;
    const int length = Manage::Utility::GetTextLength(name);
    bool isKorean = false;
    for (size_t at = 0; at < name.size() && !isKorean;) isKorean = Manage::Utility::IsKoreanChar(Utf::Next(name, at));
    if (length < longName || isKorean) return std::string(name);
    return std::string(Utf::Start(name, size_t(length - cut))) + "..";
}
