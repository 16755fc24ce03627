/*
 * Fills and places the panel that tells more of one tapped match. Show marks the tapped box,
 * writes the title and both seats and puts the panel next to it; Refresh writes them again for new
 * data without moving the panel. They share shownBox, the box that carries the mark, and it has to
 * be set before Tell runs.
 */
#include "modes/championship/bracket/ChampionshipScehduleToolTipUI.h"

#include "cards/utility/TextUtility.h"
#include "facts/championship/ChampionshipUtility.h"
#include "modes/championship/bracket/ChampionshipScheduleMatchUI.h"
#include "modes/championship/bracket/ChampionshipScheduleUserUI.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Touches.h"
#include "texts/ChampionshipBracket.h"
#include "ui/UIUtil.h"

COMPONENT(ChampionshipScehduleToolTipUI::SeatUI)
COMPONENT(ChampionshipScehduleToolTipUI)

using namespace Championship::Utility;
using Championship::ScheduleMatch;
using Manage::Utility::GetString;
using Manage::Utility::GetStringFormat;

namespace {
std::string TitleOf(const Championship::RoomInfo& room, const Championship::RoundMatch& match, int divisionNo) {
    constexpr int finalists = 2;
    const bool isDivision = room.isDivision();
    const int ofGroup = GetCurrGroupRoundOf(match.roundNo, room.totalRoundNo, Championship::Constants::DIVISION_COUNT);
    // The last two of the bracket or of a group play a final, which has a name of its own and
    // needs no number.
    if (match.roundOf <= finalists || (isDivision && ofGroup <= finalists))
        return GetRoundMatchName(match.roundOf, isDivision);
    // On a group's own board the match is numbered within the group, so the number of the whole
    // round is converted first.
    if (isDivision && divisionNo > 0)
        return GetStringFormat(Texts::matchOfGroupRound, GetGroupName(divisionNo), ofGroup,
                               GetGroupMatchNo(match.matchNo, ofGroup));
    return GetStringFormat(Texts::matchOfRound, GetRoundMatchName(isDivision ? ofGroup : match.roundOf, isDivision),
                           match.matchNo);
}
}  // namespace

void ChampionshipScehduleToolTipUI::Show(const Championship::ChampionshipData& data,
                                         const Ref<ChampionshipScheduleMatchUI>& box, int divisionNo) {
    constexpr float openingTouch = 0.2f;
    // A second tap on the same box neither moves the panel nor starts the timer again.
    if (shownBox == box) return;
    // Has to run before shownBox changes, as it takes the mark off the old box.
    Hide();
    shownBox = box;
    SetActive(true);
    Tell(data, divisionNo);
    // Comes after the texts, because it works with the panel's measured size.
    StandBeside(*box);
    // For these 0.2 real seconds OnLateFrame passes over a released touch.
    timer.ActiveRealSeconds(openingTouch);
}

void ChampionshipScehduleToolTipUI::Refresh(const Championship::ChampionshipData& data, int divisionNo) {
    // Filling the board again can leave the box without a match, and Tell dereferences both.
    shownBox && shownBox->match() ? Tell(data, divisionNo) : Hide();
}

void ChampionshipScehduleToolTipUI::Tell(const Championship::ChampionshipData& data, int divisionNo) {
    // Filling a match box clears its mark, so a refresh has to set it again.
    shownBox->SetSelect(true);
    UIUtil::SetText(label_Title, TitleOf(*data.roomInfo, *shownBox->match(), divisionNo));
    ApplySeats(data, *shownBox->match());
}

void ChampionshipScehduleToolTipUI::Hide() {
    // The mark has to go while the reference is still held; OnHidden clears it too.
    if (shownBox) shownBox->SetSelect(false);
    shownBox = {};
    SetActive(false);
}

void ChampionshipScehduleToolTipUI::OnLateFrame() {
    if (timer.isExpire() && Touches::wasReleased()) Hide();
}

void ChampionshipScehduleToolTipUI::ApplySeats(const Championship::ChampionshipData& data,
                                               const Championship::RoundMatch& match) {
    constexpr int firstRecord = 951900;
    const ScheduleMatch shown(data, match);
    // A seat also wins when its rival is gone: with Bottom gone, isWon[0] is true even if Top has
    // no isWinner.
    const bool isWon[] = {shown.seats[ScheduleMatch::Top].isWinner || shown.seats[ScheduleMatch::Bottom].isGone,
                          shown.seats[ScheduleMatch::Bottom].isWinner || shown.seats[ScheduleMatch::Top].isGone};
    // A match can be ended without a winner; then both seats get the D sprite and neither W nor L.
    const bool hasWinner = isWon[0] || isWon[1], isDecided = shown.isEnded || hasWinner;
    for (auto side : {ScheduleMatch::Top, ScheduleMatch::Bottom}) {
        const auto& seat = shown.seats[side];
        const SeatUI& ui = *seats[side];
        if (seat.user) {
            // The walkover text goes before any score, and only to the seat whose rival is gone.
            ui.ui_Player->ApplyUser(*seat.user, shown.Rival(side).isGone ? GetString(Texts::walkover)
                                                : isDecided              ? ToText(seat.score)
                                                                         : GetString(Texts::noScoreYet));
            ui.ui_Player->ApplyColor(isDecided, isWon[side]);
        } else {
            ui.ui_Player->ApplyEmpty(shown.emptyType, seat.groupNo);
        }
        ui.sprite_W->SetActive(isWon[side]);
        ui.sprite_L->SetActive(hasWinner && !isWon[side]);
        ui.sprite_D->SetActive(isDecided && !hasWinner);
        const bool wasDrawn = match.drawType != Championship::DrawRecType::None;
        ui.go_Record->SetActive(wasDrawn);
        // The text number is counted from the draw type: a type with the value 2 gives 951902.
        if (wasDrawn) UIUtil::SetText(ui.label_Record, firstRecord + +match.drawType);
    }
}

// Below it, or above one in the lower half; never over the edge.
void ChampionshipScehduleToolTipUI::StandBeside(const ChampionshipScheduleMatchUI& box) {
    constexpr float gap = 8;
    auto& place = *rectTransform();
    const auto& view = *object().parent()->rect();
    // The box lies elsewhere in the tree, so its corners are taken to world space and from there
    // into the space of the panel's parent.
    const Box around = box.rectTransform()->WorldBox();
    const Vec2 low = view.ToLocal(around.min), high = view.ToLocal(around.max);
    const Box within = view.LocalBox();
    const Vec2 size = place.MeasuredSize();
    // The panel goes to the side of the box that faces the middle of the view. For a box from y
    // 300 to 360, a view centred at 270 and a panel 100 high, its centre comes to 300 - 8 - 50 =
    // 242.
    const bool isBelow = (low.y + high.y) / 2 > within.center().y;
    // Keeps half the panel's width free at both edges: in a view from 0 to 1216 a panel 300 wide
    // has its centre between 150 and 1066. The panel must not be wider than the view, as
    // std::clamp needs its bounds in order.
    const float x = std::clamp((low.x + high.x) / 2, within.min.x + size.x / 2, within.max.x - size.x / 2);
    place.SetPosition(Vec2(x, isBelow ? low.y - gap - size.y / 2 : high.y + gap + size.y / 2) - within.center());
}
