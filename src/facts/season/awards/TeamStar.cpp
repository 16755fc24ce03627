/*
 * Finds the man with the most MVP points in the given games and puts his figures into words, as a
 * pitcher or a batter depending on which record GetTeamMVP chose for him.
 */
#include "facts/season/awards/TeamStar.h"

#include "cards/Roster.h"
#include "cards/utility/TextUtility.h"
#include "facts/season/awards/PlayerPosRanking.h"
#include "facts/season/league/SeasonTeam.h"
#include "texts/AutoPlay.h"
#include "texts/SeasonHub.h"

namespace MyClub::Season {
using Manage::Utility::GetStringFormat;

static std::string FiguresOf(const IRecord& record) {
    if (record.recordType() == RecordType::Pitcher) {
        auto& pitched = static_cast<const PitcherRecord&>(record);
        return GetStringFormat(Texts::winsLossesERA, pitched.GetRecord(PitcherRecordType::Win),
                               pitched.GetRecord(PitcherRecordType::Lose), Format("{0:0.00}", pitched.ERA()));
    }
    auto& batted = static_cast<const BatterRecord&>(record);
    return GetStringFormat(Texts::starsAtBat, batted.AVG(), batted.GetRecord(BatterRecordType::Homerun),
                           batted.GetRecord(BatterRecordType::RBI));
}

TeamStar FindTeamStar(const Team& club, const TeamRecord& games) {
    const auto star = PlayerPosRanking::GetTeamMVP(games);
    if (!star) return {};
    // The card is looked up in the club's roster of today, while the figures come from the record,
    // so there can be text without a player.
    return {club.teamRoster->FindCard(star->record->uniqueID), FiguresOf(*star->record)};
}
}  // namespace MyClub::Season
