#include "club/ladder/records/MyClubVersusRecordPlayerUI.h"

#include "facts/club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Ladders.h"
#include "ui/UIUtil.h"

COMPONENT(MyClubVersusRecordPlayerUI)

void MyClubVersusRecordPlayerUI::Apply(const MyClub::LadderRecord& newRecord, RecordType newKind) {
    record = &newRecord;
    kind = newKind;
    SetActiveSeason(true);
}

void MyClubVersusRecordPlayerUI::SetActiveSeason(bool season) {
    isSeason = season;
    const auto previous = std::move(list);
    list = {isSeason ? record->playerSeasonRecord : record->playerTotalRecord, *DataCenter::Inst::myClubMgr->roster,
            kind};
    if (+previous.sortColumn) {
        list.sortColumn = previous.sortColumn;
        list.isReversed = previous.isReversed;
    }
    UIUtil::SetText(text_Desc, isSeason ? Texts::playersThisSeason : Texts::playersAllSeasons);
    UIUtil::SetText(button_OtherRec, isSeason ? Texts::showAllSeasons : Texts::showThisSeason);
    Refresh();
}
