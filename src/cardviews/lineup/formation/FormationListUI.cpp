#include "cardviews/lineup/formation/FormationListUI.h"

#include "cards/Roster.h"
#include "cards/utility/PlayerUtility.h"
#include "cards/utility/SortUtility.h"
#include "cards/utility/StatUtility.h"
#include "cardviews/card/PlayerCard.h"
#include "cardviews/lineup/LineupPlace.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/style/UISprite.h"

COMPONENT(FormationCardUI)
COMPONENT(FormationListUI)
COMPONENT(FormationSelectCardUI)

namespace {
constexpr std::array fieldPlaces{PlayerPosition::LF, PlayerPosition::CF, PlayerPosition::RF,
                                 PlayerPosition::TB, PlayerPosition::SS, PlayerPosition::SB,
                                 PlayerPosition::FB, PlayerPosition::C,  PlayerPosition::DH};
constexpr std::array clubBonuses{MyClub::PlayerStatus::HeadCoach, MyClub::PlayerStatus::Uniform,
                                 MyClub::PlayerStatus::Patch, MyClub::PlayerStatus::TeamDeck};

template <class What, class Value>
Shared<PlayerBase> FirstWith(const PlayerList& cards, What what, Value value) {
    auto found = std::ranges::find(cards, value, [&](auto& card) { return std::invoke(what, *card); });
    return found == cards.end() ? nullptr : *found;
}
}  // namespace

void FormationCardUI::Apply(const Shared<PlayerBase>& card, std::string_view place) {
    playerBase = card;
    if (card)
        uiCard->SetPlayer(card);
    else
        uiCard->SetEmpty();
    UIUtil::SetText(txtPosName, place);
    goEffectPage->SetActive(false);
}

void FormationCardUI::ActiveEffectPage(bool value) {
    goEffectPage->SetActive(value && playerBase);
    if (!goEffectPage->Active()) return;
    for (size_t i = 0; i < spr_Icons.size(); ++i) {
        bool acts = Manage::Player::Utility::IsValidAddStat(playerBase->MyClubStatus(clubBonuses[i]));
        spr_Icons[i]->SetColorOption(acts ? ColorUnit::State::Custom0 : ColorUnit::State::Normal);
    }
}

void FormationListUI::Apply(const Roster& roster, bool showPitchers) {
    using namespace Manage::Utility;
    PlayerList pitchers = roster.GetMainRosterPitchers(), batters = roster.GetMainRosterBatters();
    for (int slot = 0; auto& place : uiPitchers) {
        Fill(*place, FirstWith(pitchers, &PlayerBase::slotIndex, slot), GetLineupPositionPitcherName(slot));
        ++slot;
    }
    for (size_t i = 0; i < fieldPlaces.size(); ++i)
        Fill(*uiBatters[i], FirstWith(batters, LineupUI::FieldPosition, fieldPlaces[i]),
             GetPositionNameENG(fieldPlaces[i]));

    PlayerList bench =
        Filter(batters, [](auto& card) { return LineupUI::FieldPosition(*card) == PlayerPosition::Max; });
    std::ranges::stable_sort(bench, {}, &PlayerBase::slotIndex);
    bench.resize(uiBatters.size() - fieldPlaces.size());
    for (size_t i = 0; i < bench.size(); ++i) Fill(*uiBatters[fieldPlaces.size() + i], bench[i], "");
    ChangeTab(showPitchers);
    go_Guide->SetActive(false);
}

void FormationListUI::Fill(FormationCardUI& place, const Shared<PlayerBase>& card, std::string_view name) {
    place.Apply(card, name);
    place.uiCard->onLongPress.Set(Bind(this, [this](Shared<PlayerBase> held) { onPlayerPreview(held); }));
}

void FormationListUI::ChangeTab(bool showPitchers) {
    go_Pitchers->SetActive(showPitchers);
    go_Batters->SetActive(!showPitchers);
}

void FormationListUI::ActiveEffect(bool value) {
    for (auto& place : uiPitchers) place->ActiveEffectPage(value);
    for (auto& place : uiBatters) place->ActiveEffectPage(value);
    go_Guide->SetActive(value);
}

void FormationSelectCardUI::Apply(const Shared<PlayerBase>& card) { uiCard->SetPlayer(card); }
