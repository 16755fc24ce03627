#pragma once
#include "foundation/tables/Table.h"

// What scouts know of a card. The courses 1 to 9 are the cells of the strike zone, 10 to 13 lie around it; 0 is none.
struct PlayerReportBatterData {
    int reportBatterTID = 0;  // the card
    std::array<int, 14> courseAVG{};
    std::array<int, 8> hitWeight{};  // by the pitcher's pitch

    COLUMNS(reportBatterTID, std::span(courseAVG).subspan(1), hitWeight)
};

class PlayerReportBatterTBL
    : public KeyedTable<PlayerReportBatterTBL, PlayerReportBatterData, &PlayerReportBatterData::reportBatterTID> {};

struct PlayerReportPitcherData {
    int reportPitcherTID = 0;  // the card
    std::array<int, 14> courseWeight{};
    std::array<int, 8> pitchWeight{};

    COLUMNS(reportPitcherTID, std::span(courseWeight).subspan(1), pitchWeight)
};

class PlayerReportPitcherTBL
    : public KeyedTable<PlayerReportPitcherTBL, PlayerReportPitcherData, &PlayerReportPitcherData::reportPitcherTID> {};
