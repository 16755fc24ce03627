#include "match/data/ChangeData.h"

#include "match/data/Player.h"

namespace Match {
void PlayerChangeData::Set(Player* newPlayer) {
    if (!newPlayer) return;
    player = newPlayer;
    lineupData = player->lineupData;
}

int PlayerChangeData::cardTID() const { return player ? player->cardTID() : 0; }

PlayerPosition PlayerChangeData::position() const {
    return lineupData.IsPitcherPosition() ? lineupData.pitcher_pos : lineupData.batter_pos;
}

int PlayerChangeData::slotIndex() const { return player ? player->slotIndex() : -1; }

bool PlayerChangeData::IsChanged(const LineupData& real) const {
    return lineupData != real || lineupData.cardTID != real.cardTID || cardTID() != real.cardTID;
}

void PlayerChangeData::PlayerChange(PlayerChangeData& in, PlayerChangeData& out) {
    std::swap(in, out);
    if (out.player && out.player->isLineupPitcher()) {
        std::swap(in.lineupData.pitcher_pos, out.lineupData.pitcher_pos);
    } else {
        LineupData::SwapDefensePosition(in.lineupData, out.lineupData);
        std::swap(in.lineupData.batter_idx, out.lineupData.batter_idx);
    }
}

void PlayerChangeData::PositionChange(PlayerChangeData& in, PlayerChangeData& out) {
    std::swap(in, out);
    LineupData::SwapDefensePosition(in.lineupData, out.lineupData);
}
}  // namespace Match
