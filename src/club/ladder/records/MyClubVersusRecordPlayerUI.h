#pragma once
#include "club/season/boards/records/PlayerRecordTableUI.h"
#include "facts/ladder/Ladders.h"

// What the club's batters or pitchers did on a ladder: in this season, or in all.
class MyClubVersusRecordPlayerUI : public PlayerRecordTableUI {
public:
    void Apply(const MyClub::LadderRecord& record, RecordType kind);  // begins with this season

private:
    void SetActiveSeason(bool isSeason);
    void OnClickOtherRec() { SetActiveSeason(!isSeason); }

    Ref<Text> text_Desc, button_OtherRec;
    const MyClub::LadderRecord* record = nullptr;  // the club's, so it outlives the page
    RecordType kind = RecordType::Batter;
    bool isSeason = true;

    FIELDS(PlayerRecordTableUI, text_Desc, button_OtherRec)
    METHODS(OnClickOtherRec)
};
