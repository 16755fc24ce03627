/*
 * Shows up to three limits of a room and how a roster stands against each. ApplyLimits writes the
 * limits with a neutral standing and builds the tooltip; Apply does the same first and then, if
 * there is a roster, writes the judged standings over it. The row's index is the Limit::Type
 * throughout, so the order of ui_LimitUI must follow that enum.
 */
#include "modes/championship/team/ChampionshipMyClubLimitUI.h"

#include "cards/utility/TextUtility.h"
#include "facts/championship/ChampionshipLimits.h"
#include "facts/championship/tables/ChampionshipTeamTables.h"
#include "runtime/object/Reflect.h"
#include "texts/ChampionshipTeams.h"
#include "ui/ToolTipUI.h"
#include "ui/UIUtil.h"
#include "ui/style/UIColorGroup.h"

RECORD(ChampionshipMyClubLimitUI::LimitUI)
COMPONENT(ChampionshipMyClubLimitUI)

using Championship::Limit;
using Manage::Utility::GetString;
using Manage::Utility::GetStringFormat;

namespace {
constexpr auto isNoLimit = ColorUnit::State::Normal, limitIsKept = ColorUnit::State::Custom0,
               limitIsBroken = ColorUnit::State::Custom1;

std::string CountOf(int count, int least, int most) {
    // Equal bounds are told as one number: 5 cards with bounds 8 and 8 give "5" and "8", with
    // bounds 3 and 8 all three numbers.
    return least == most ? GetStringFormat(Texts::yoursOfLimit, count, least)
                         : GetStringFormat(Texts::yoursOfRange, count, least, most);
}

std::string StandingOf(Limit::Type type, const Championship::LimitUserData& team) {
    switch (type) {
        case Limit::Type::Roster_AvgOvr: return GetStringFormat(Texts::yourAverage, team.avgOVR);
        case Limit::Type::Roster_CardOvr: return CountOf(team.validOVR, team.minlimitOVR, team.maxlimitOVR);
        case Limit::Type::Roster_CardKind: return CountOf(team.validKind, team.minlimitKind, team.maxlimitKind);
        default: return "";
    }
}
}  // namespace

void ChampionshipMyClubLimitUI::LimitUI::ShowLimit(Limit::Type type, int conditionTID) const {
    // If the table has no such condition, the row shows the type's name with the text for no limit
    // below it.
    auto condition = ChampionshipLineupConditionTBL::GetData(conditionTID);
    UIUtil::SetText(label_Name, condition ? GetString(condition->nameID)
                                          : Format("{0}\n{1}", Championship::Utility::GetTypeName(type),
                                                   GetString(Texts::noLimit)));
    // Clears what an earlier roster left in the row.
    ShowStanding("", isNoLimit);
}

void ChampionshipMyClubLimitUI::LimitUI::ShowStanding(std::string_view text, ColorUnit::State colour) const {
    ui_ColorGroup->Set(colour);
    UIUtil::SetText(label_Desc, text);
}

void ChampionshipMyClubLimitUI::ApplyLimits(const Limit& limits) {
    for (size_t i = 0; i < ui_LimitUI.size(); ++i)
        ui_LimitUI[i].ShowLimit(Limit::Type(int(i)), limits.Get(Limit::Type(int(i))));
    ApplyToolTip(limits);
}

void ChampionshipMyClubLimitUI::Apply(const Limit& limits, const Shared<Roster>& roster) {
    // Comes first because it sets each row back; a type that is missing from the results keeps
    // that neutral look.
    ApplyLimits(limits);
    if (!roster) return;
    std::map<Limit::Type, bool> results;
    Championship::Utility::JudgeMyClubLimit(roster, limits, results);
    const auto team = Championship::Utility::GetLimitUserData(limits, *roster);
    for (auto& [type, isKept] : results)
        ui_LimitUI[size_t(type)].ShowStanding(StandingOf(type, team), isKept ? limitIsKept : limitIsBroken);
}

// The limits that exist are packed without gaps, and their number picks the text. With conditions
// for types 0 and 2, lines[0] and lines[1] are filled, lines[2] stays empty and the text is
// noLimits + 2. With none it is noLimits itself.
void ChampionshipMyClubLimitUI::ApplyToolTip(const Limit& limits) {
    constexpr int noLimits = Texts::cupTakesAnyTeam;  // the texts for one and more lines follow
    if (!ui_ToolTip) return;
    std::array<std::string, 3> lines;
    size_t count = 0;
    for (size_t i = 0; i < ui_LimitUI.size(); ++i)
        if (auto condition = ChampionshipLineupConditionTBL::GetData(limits.Get(Limit::Type(int(i)))))
            lines[count++] = GetString(condition->toolTipID);
    ui_ToolTip->SetString(noLimits + int(count), lines[0], lines[1], lines[2]);
}
