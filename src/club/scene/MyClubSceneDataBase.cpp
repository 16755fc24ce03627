#include "club/scene/MyClubSceneDataBase.h"

#include "account/UserInfo.h"
#include "cards/PlayerBase.h"
#include "cards/records/TeamRecord.h"
#include "foundation/records/GlobalDataBase.h"

namespace {
template <class CardRecord>
Shared<CardRecord> ReadSeasonRecord(Tavo::DB::DataBaseReader& reader, const PlayerBase& card, int teamTID) {
    using Type = typename CardRecord::Type;
    auto record = MakeShared<CardRecord>(card.cardUID, card.cardTID(), teamTID);
    record->position = +card.mainPosition();
    for (int type = 0; type < +Type::RecordMax; ++type) record->SetRecord(Type(type), reader.ReadInt32());
    return record;
}

void ReadOutsideClub(int key, Tavo::DB::DataBaseReader& reader) {
    Tavo::DB::GlobalDataBase::Inst().OnReadDataBase(key, reader);
}
}  // namespace

MyClubSceneDataBase::MyClubSceneDataBase() {
    Tavo::DB::DataBaseManager::Inst().RegistReadCallback([this](int key, Tavo::DB::DataBaseReader& reader) {
        if (key == +Tavo::DB::DATABASE_KEY::SELECT_MYCLUB_SEASON_RECORD)
            OnRead_SELECT_MYCLUB_SEASON_RECORD(reader);
        else
            ReadOutsideClub(key, reader);
    });
}

MyClubSceneDataBase::~MyClubSceneDataBase() { Tavo::DB::DataBaseManager::Inst().RegistReadCallback(ReadOutsideClub); }

bool MyClubSceneDataBase::OnExec_SELECT_MYCLUB_SEASON_RECORD() {
    return Tavo::DB::GlobalDataBase::Inst().OnExec_SELECT_MYCLUB_SEASON_RECORD(UserInfo::Inst().accountID());
}

void MyClubSceneDataBase::OnRead_SELECT_MYCLUB_SEASON_RECORD(Tavo::DB::DataBaseReader& reader) {
    if (!reader.isOK()) return;
    while (findPlayerInTeam && reader.NextRecord()) {
        auto [card, team] = findPlayerInTeam(reader.ReadInt32());
        if (!card) continue;
        reader.NextValue();  // its design, which the card knows
        if (card->isPitcher())
            team->InsertPitcherRecord(ReadSeasonRecord<PitcherRecord>(reader, *card, team->teamTID), true);
        else
            team->InsertBatterRecord(ReadSeasonRecord<BatterRecord>(reader, *card, team->teamTID), true);
    }
    onRecordsRead();
}
