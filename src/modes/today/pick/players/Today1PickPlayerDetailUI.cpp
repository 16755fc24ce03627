#include "modes/today/pick/players/Today1PickPlayerDetailUI.h"

#include "cards/PlayerFactory.h"
#include "cards/records/BatterRecord.h"
#include "cards/records/PitcherRecord.h"
#include "cards/records/RealRecord.h"
#include "cards/tables/PlayerDefineTendencyTBL.h"
#include "cards/tables/TeamResourceTBL.h"
#include "cardviews/card/PlayerCard.h"
#include "facts/today/TodayModeManager.h"
#include "foundation/app/DataCenter.h"
#include "modes/today/pick/PickTexts.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/MatchOpening.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/pictures/TeamArt.h"
#include "ui/widgets/cards/UnitPlayerUI.h"
#include "ui/widgets/cards/UnitRecordUI.h"

COMPONENT(Today1PickPlayerDetailUI)
POPUP(Today1PickPlayerDetail, 47, Popup::Page, 950, UIResc(14010))

namespace {
using UnitEnum::PlayerRecord;
using enum UnitEnum::PlayerRecord;
using Columns = std::array<PlayerRecord, 9>;

constexpr Columns pitcherSeason{P_ERA, P_Inning, P_Win, P_Lose, P_Save, P_PStrikeOut, P_Hold, P_Balls, P_WHIP};
constexpr Columns pitcherGame{P_ERA, P_Inning, P_Win, P_Lose, P_Save, P_PStrikeOut, P_Hold, P_Balls, P_PHit};
constexpr Columns batterSeason{B_AVG, B_AB, B_HIT, B_Homerun, B_SB, B_RBI, B_Runs, B_OBP, B_OPS};
constexpr Columns batterGame{B_AVG, B_AB, B_Hit1, B_Hit2, B_Hit3, B_Homerun, B_RBI, B_Runs, B_StealSuccess};

void ShowColumns(UnitRecordUI& ui, const Columns& columns, const IRecord* record) {
    for (int index = 0; auto type : columns) ui.SetType(type, index++);
    ui.Apply(record);
}

BatterRecord ToRecord(const Today::YesterdayBatterRecord& game) {
    using enum BatterRecordType;
    BatterRecord record;
    for (auto [type, count] : {std::pair(Game, 1),
                               {Bat, game.pa},
                               {Hit1, game.h1},
                               {Hit2, game.h2},
                               {Hit3, game.h3},
                               {Homerun, game.hr},
                               {RBI, game.rbi},
                               {Runs, game.run},
                               {StrikeOut, game.kk},
                               {Balls, game.bb},
                               {StealSuccess, game.sb}})
        record.SetRecord(type, count);
    return record;
}

PitcherRecord ToRecord(const Today::YesterdayPitcherRecord& game) {
    using enum PitcherRecordType;
    auto decided = [&](char how) { return int(game.wls.find(how) != std::string::npos); };
    PitcherRecord record;
    for (auto [type, count] : {std::pair(Game, 1),
                               {Outs, game.inn2},
                               {Win, decided('W')},
                               {Lose, decided('L')},
                               {Save, decided('S')},
                               {PHit, game.hit},
                               {PHomerun, game.hr},
                               {ER, game.r},
                               {PStrikeOut, game.kk},
                               {Balls, game.bb},
                               {Hold, game.hold}})
        record.SetRecord(type, count);
    return record;
}
}  // namespace

void Today1PickPlayerDetailUI::Open(int playerTID) {
    auto* player = DataCenter::Inst::todayMgr->common.GetPlayerByPlayerTID(playerTID);
    if (!player) return Close();
    MainUI::Open<Today1PickPlayerDetailUI>(UI::Today1PickPlayerDetail)->Apply(*player);
}

void Today1PickPlayerDetailUI::Close() { MainUI::InactiveUI(UI::Today1PickPlayerDetail); }

void Today1PickPlayerDetailUI::Apply(const Today::PickPlayerData& player) {
    Today::Pick::SetPoints(txt_point, player.point);
    UIUtil::SetText(txt_pickRate, Today::Pick::RateText(DataCenter::Inst::todayMgr->pick.PickRate(player)));
    auto card = PlayerFactory::BuildNewCard(player.cardTID);
    if (!card) return;
    uiCard->SetPlayer(card);
    playerUI->Apply(card);
    if (auto art = TeamResourceTBL::GetData(card->teamTID()))
        UIUtil::SetImage(img_teamLogo, Manage::Utility::GetAtlasTeamMark410(), art->emblem_410);
    auto tendency = PlayerDefineTendencyTBL::GetData(card->playerData()->tendency[0]);
    UIUtil::SetActive(go_Tendency, bool(tendency));
    if (tendency) UIUtil::SetText(txt_tendency, tendency->name);
    ShowRecords(*card, player);
}

void Today1PickPlayerDetailUI::ShowRecords(PlayerBase& card, const Today::PickPlayerData& player) {
    UIUtil::SetText(txt_seasonRecTitle, Texts::yearOfRecord, card.year());
    const bool isPitcher = card.isPitcher();
    ShowColumns(*seasonRecUI, isPitcher ? pitcherSeason : batterSeason, card.realRecord().get());
    if (isPitcher) {
        const auto game = ToRecord(player.yPitcherRecord);
        ShowColumns(*lastMatchRecUI, pitcherGame, &game);
    } else {
        const auto game = ToRecord(player.yBatterRecord);
        ShowColumns(*lastMatchRecUI, batterGame, &game);
    }
}

void Today1PickPlayerDetailUI::OnClickClose() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    Close();
}
