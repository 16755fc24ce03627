/*
 * Fills the record of a real season from a card and the base table, and guards access to its
 * values by index.
 */
#include "cards/records/RealRecord.h"

#include "cards/PlayerBase.h"
#include "cards/records/RecordCalc.h"
#include "cards/tables/TeamListTBL.h"

RealRecord::RealRecord(const PlayerBase& card)
    : IRecord(card.cardUID, card.cardTID(), 0), position(card.mainPosition()), year(card.year()) {
    // Without a team for the group, teamTID stays 0.
    if (auto team = TeamListTBL::GetDataByTeamGroupTID(card.teamGroupTID())) teamTID = team->teamTID;
    if (auto base = PlayerBaseRecordTBL::GetData(cardTID))
        for (size_t i = 0; i < record.size(); ++i) SetRecord(PlayerBaseRecord(i), base->baseRecord[i]);
}

bool RealRecord::isPitcher() const { return position >= PlayerPosition::SP && position <= PlayerPosition::CP; }

float RealRecord::GetRecord(PlayerBaseRecord type) const {
    return size_t(type) < record.size() ? record[size_t(type)] : 0;
}

void RealRecord::SetRecord(PlayerBaseRecord type, float value) {
    if (size_t(type) < record.size() && value > 0) record[size_t(type)] = value;
}

// The table reader adds 0.01 to the outs, so this cut is exact: 5.333 innings become 16.009 outs,
// then 16, or "5 1/3".
std::string RealRecord::InningString() const { return RecordCalc::InningString(int(GetRecord(PlayerBaseRecord::OUT))); }
