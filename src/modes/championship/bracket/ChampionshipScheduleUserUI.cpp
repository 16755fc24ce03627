/*
 * Draws one seat, either taken or empty, by switching between two groups of objects. ApplyUser
 * doesn't touch the colour, so ApplyColor has to follow it; ApplyEmpty sets the colour itself. A
 * seat can go from one state to the other, and both methods therefore set all three objects.
 */
#include "modes/championship/bracket/ChampionshipScheduleUserUI.h"

#include "facts/championship/ChampionshipUtility.h"
#include "runtime/object/Reflect.h"
#include "texts/ChampionshipBracket.h"
#include "ui/UIUtil.h"
#include "ui/pictures/EmblemUtility.h"
#include "ui/style/UIColorGroup.h"

COMPONENT(ChampionshipScheduleUserUI)

namespace {
// Of the seat's colours.
constexpr auto seatIsEmpty = ColorUnit::State::Normal, seatIsTaken = ColorUnit::State::Custom0,
               seatHasWon = ColorUnit::State::Custom1, seatHasLost = ColorUnit::State::Custom2;
}  // namespace

// The score is text, as a placeholder or a walkover can stand in its place.
void ChampionshipScheduleUserUI::ApplyUser(const Championship::User& user, std::string_view score) {
    go_User->SetActive(true);
    go_Empty->SetActive(false);
    go_IsUser->SetActive(user.isUser());
    UIUtil::SetText(label_UserLV, Texts::levelInCup, user.accountLV());
    UIUtil::SetText(label_UserName, user.accountName);
    UIUtil::SetText(label_Score, score);
    UIUtil::SetImage(image_Emblem, Manage::Emblem::Utility::GetUserEmblem(user.emblemTID));
}

void ChampionshipScheduleUserUI::ApplyEmpty(EmptyType type, int divisionNo) {
    go_User->SetActive(false);
    go_Empty->SetActive(true);
    go_IsUser->SetActive(false);
    // A seat lost by default gets the loser's colour though nobody sits in it.
    ui_ColorGroup->Set(type == EmptyType::DefaultLose ? seatHasLost : seatIsEmpty);
    switch (type) {
        case EmptyType::None: return UIUtil::SetText(label_EmptyName, Texts::noScoreYet);
        case EmptyType::PrevPlay: return UIUtil::SetText(label_EmptyName, Texts::toBeDecided);
        case EmptyType::DefaultLose: return UIUtil::SetText(label_EmptyName, Texts::noOpponent);
        // Only this type uses divisionNo, to name the group whose winner will sit here; for the
        // others the caller may pass 0.
        case EmptyType::Division:
            return UIUtil::SetText(label_EmptyName, Texts::winnerOfMatch,
                                   Championship::Utility::GetGroupName(divisionNo));
    }
}

void ChampionshipScheduleUserUI::ApplyColor(bool isDecided, bool isWinner) {
    // isWinner counts only once the match is decided.
    ui_ColorGroup->Set(!isDecided ? seatIsTaken : isWinner ? seatHasWon : seatHasLost);
}
