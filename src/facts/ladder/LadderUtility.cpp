#include "facts/ladder/LadderUtility.h"

#include "cards/rules/NameRules.h"
#include "facts/ladder/Ladders.h"
#include "facts/ladder/MyClubVersusGroupTBL.h"
#include "foundation/AppString.h"
#include "runtime/base/Utf.h"
#include "texts/Ladders.h"

int MyClub::Utility::GetLadderTitle(LadderType type) {
    return type == LadderType::Action ? Texts::actionLadderName : Texts::highlightLadderName;
}

std::string MyClub::Utility::GetLadderGradeName(const LadderInfo& ladder) {
    return GetLadderGradeName(ladder.curRank.grade);
}

std::string MyClub::Utility::GetLadderGradeName(int grade) {
    auto group = MyClubVersusGroupTBL::GetData(grade);
    return group ? AppString::GetString(group->stringID) : "";
}

std::string MyClub::Utility::GetLadderGradeIcon(const LadderInfo& ladder) {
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
