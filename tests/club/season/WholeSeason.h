#pragma once
#include "protocol/season/PostSeason.h"
#include "tests/club/season/OwnGame.h"

// A season that is played beyond its pennant race, up to its end.
struct WithWholeSeason : WithOwnGame {
    void SetUp() override {
        using namespace Net::GProtocol;
        WithOwnGame::SetUp();
        claimed[A_SEASON_REWARD] = OnRecv_A_SEASON_REWARD;
        claimed[A_SEASON_POSTSEASON_INFO] = OnRecv_A_SEASON_POSTSEASON_INFO;
        claimed[A_SEASON_POSTSEASON_SIMULATION] = OnRecv_A_SEASON_POSTSEASON_SIMULATION;
        claimed[A_SEASON_POSTSEASON_MATCH_START] = OnRecv_A_SEASON_POSTSEASON_MATCH_START;
        claimed[A_SEASON_POSTSEASON_MATCH_END] = OnRecv_A_SEASON_POSTSEASON_MATCH_END;
        claimed[A_SEASON_POSTSEASON_REWARD] = OnRecv_A_SEASON_POSTSEASON_REWARD;
        claimed[A_SEASON_END] = [this](PacketRead& packet) { return OnRecv_A_SEASON_END(packet, ended); };
    }
    MyClubSeasonEndData ended;
};
