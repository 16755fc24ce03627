/*
 * Turns an average into a grade's name and sprite. A name outside the drawn letters keeps its
 * wording but takes the F sprite.
 */
#include "ui/widgets/cards/PitchGrade.h"

#include "cards/tables/PlayerDefinePositionGradeTBL.h"
#include "runtime/asset/Atlas.h"

Match::MatchUtility::PitchGrade Match::MatchUtility::GetPitchGrade(const Atlas& atlas, int average) {
    constexpr std::string_view drawn[] = {"S", "A", "B", "C", "D"};
    const std::string name = PlayerDefinePositionGradeTBL::GetGradeName(average);
    return {name, atlas.Find("ID_B_" + (std::ranges::count(drawn, name) ? name : "F"))};
}
