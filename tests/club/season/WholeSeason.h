/*
 * Adds handlers for the post-season, the season reward and the season's end to the packet table
 * that WithOwnGame's SetUp leaves behind, so that a test can play on past the pennant race and
 * then read the closing data from ended.
 */
#pragma once
#include "protocol/packets/PostSeasonPackets.h"
#include "protocol/season/PostSeason.h"
#include "tests/club/season/OwnGame.h"

// A season that is played beyond its pennant race, up to its end.
struct WithWholeSeason : WithOwnGame {
    void SetUp() override {
        using namespace Net::GProtocol;
        WithOwnGame::SetUp();
        claimed[Net::A_SEASON_REWARD::id] = OnRecv_A_SEASON_REWARD;
        claimed[Net::A_SEASON_POSTSEASON_INFO::id] = OnRecv_A_SEASON_POSTSEASON_INFO;
        claimed[Net::A_SEASON_POSTSEASON_SIMULATION::id] = OnRecv_A_SEASON_POSTSEASON_SIMULATION;
        claimed[Net::A_SEASON_POSTSEASON_MATCH_START::id] = OnRecv_A_SEASON_POSTSEASON_MATCH_START;
        claimed[Net::A_SEASON_POSTSEASON_MATCH_END::id] = OnRecv_A_SEASON_POSTSEASON_MATCH_END;
        claimed[Net::A_SEASON_POSTSEASON_REWARD::id] = OnRecv_A_SEASON_POSTSEASON_REWARD;
        // Needs a lambda because the handler writes into this fixture, so it must not be called
        // once the fixture is gone.
        claimed[Net::A_SEASON_END::id] = [this](PacketRead& packet) { return OnRecv_A_SEASON_END(packet, ended); };
    }
    MyClubSeasonEndData ended;
};
