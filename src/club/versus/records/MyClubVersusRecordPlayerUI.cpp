#include "club/versus/records/MyClubVersusRecordPlayerUI.h"

#include "facts/club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(MyClubVersusRecordPlayerUI)

void MyClubVersusRecordPlayerUI::Apply(const MyClub::VersusRecord& newRecord, RecordType newKind) {
    record = &newRecord, kind = newKind;
    SetActiveSeason(true);
}

void MyClubVersusRecordPlayerUI::SetActiveSeason(bool season) {
    constexpr int thisSeason = 931177, allSeasons = 931178, toSeason = 930524, toTotal = 930525;
    isSeason = season;
    const auto previous = std::move(list);
    list = {isSeason ? record->playerSeasonRecord : record->playerTotalRecord, *DataCenter::Inst::myClubMgr->roster,
            kind};
    if (+previous.sortColumn) list.sortColumn = previous.sortColumn, list.isReversed = previous.isReversed;
    UIUtil::SetText(text_Desc, isSeason ? thisSeason : allSeasons);
    UIUtil::SetText(button_OtherRec, isSeason ? toTotal : toSeason);
    Refresh();
}
