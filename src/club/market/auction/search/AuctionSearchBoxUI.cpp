#include "club/market/auction/search/AuctionSearchBoxUI.h"

#include "cards/tables/MyClubAuctionKindSearchTBL.h"
#include "cards/utility/TeamUtility.h"
#include "cards/utility/TextUtility.h"
#include "cardviews/card/CardUtility.h"
#include "facts/club/MyClubCommonDefineTBL.h"
#include "facts/market/auction/AuctionGoods.h"
#include "facts/market/auction/AuctionTables.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/InputField.h"
#include "runtime/ui/Text.h"
#include "texts/AuctionBoxes.h"
#include "ui/MainUI.h"
#include "ui/boxes/MessageBoxUI.h"

COMPONENT(AuctionSearchBoxUI)
POPUP(AuctionSearchBoxUI, 84, Popup::Page, 920, UIResc("MyClub", "Auction/AuctionSearchBoxUI"))

using Manage::Utility::GetString;
using MyClub::SellType;

namespace {
std::vector<int> SearchedYears() { return MyClubAuctionSearchTBL::GetFromMinToMax(MyClubAuctionSearchTBL::years); }

std::string SearchedTeamName(int teamTID) { return Manage::Utility::GetTeamNameFromTeamTID(teamTID, false, false); }
}  // namespace

AuctionSearchBoxUI::Choice AuctionSearchBoxUI::last;

void AuctionSearchBoxUI::Open(Action<const MyClub::AuctionSearchInfo&> onSearch) {
    auto box = MainUI::Open<AuctionSearchBoxUI>(UI::AuctionSearchBoxUI);
    box->onDetailConfirm = std::move(onSearch);
    box->inputField_PlayerName->Focus();
}

void AuctionSearchBoxUI::Init() {
    inputField_PlayerName->SetCharacterLimit(
        MyClubCommonDefineTBL::GetData(MyClubCommonDefineData::AuctionNameSearchMaxText));
    positionSelectorUI->Init();
    positionSelectorUI->onChange = [](const AuctionSearchPositionSelectorUI::Marks& marks) { last.positions = marks; };
    ApplyDetails();
}

void AuctionSearchBoxUI::ApplyDetails() {
    inputField_PlayerName->SetText(last.name);
    OfferKinds();
    OfferYears();
    OfferTeams();
    OfferSellTypes();
    positionSelectorUI->Apply(last.positions);
}

// What was chosen last is chosen again if it is still there; else the first, which stands for all.
void AuctionSearchBoxUI::Offer(UnitFluidScrollUI& wheel, int titleID, Items items, int& chosen, Action<> onChosen) {
    if (std::ranges::count(items, chosen, &UnitFluidScrollUI::DetailItem::UID) == 0) chosen = items.front().UID;
    if (items.size() <= UnitFluidScrollUI::LIMITED_MAX_ITEM_COUNT)
        std::ranges::reverse(items);  // all lie at the bottom
    const auto start = std::ranges::find(items, chosen, &UnitFluidScrollUI::DetailItem::UID) - items.begin();
    wheel.Apply({.defaultIndex = int(start) + 1,
                 .headTitle = GetString(titleID),
                 .lstDetailItem = std::move(items),
                 .onChanged = [&chosen, onChosen](const Ref<UnitFluidScrollItemUI>& row) {
                     chosen = row->value();
                     onChosen();
                 }});
}

void AuctionSearchBoxUI::OfferKinds() {
    Items kinds = {{GetString(Texts::all), all}};
    for (auto& row : MyClubAuctionKindSearchTBL::GetDatas())
        if (row.isActive) kinds.push_back({Card::Utility::GetCardKindName(row.kind), row.kind});
    Offer(*kindDetailListUI, Texts::card, std::move(kinds), last.kind);
}

// Another year has other teams.
void AuctionSearchBoxUI::OfferYears() {
    Items years = {{GetString(Texts::all), all}};
    for (int year : SearchedYears())
        if (!MyClubAuctionTeamSearchTBL::GetTeamsByYearOnActive(year).empty())
            years.push_back({std::to_string(year), year});
    Offer(*yearDetailListUI, Texts::year, std::move(years), last.year, Bind(this, [this] {
        last.team = all;
        OfferTeams();
    }));
}

// Without a year each team stands there once, by its first season.
void AuctionSearchBoxUI::OfferTeams() {
    Items teams = {{GetString(Texts::all), all}};
    for (int year : last.year == all ? SearchedYears() : std::vector{last.year})
        for (int team : MyClubAuctionTeamSearchTBL::GetTeamsByYearOnActive(year)) {
            auto name = SearchedTeamName(team);
            if (std::ranges::count(teams, name, &UnitFluidScrollUI::DetailItem::text) == 0)
                teams.push_back({std::move(name), team});
        }
    Offer(*teamDetailListUI, Texts::team, std::move(teams), last.team);
}

void AuctionSearchBoxUI::OfferSellTypes() {
    const bool canBuyNow = MyClubCommonDefineTBL::GetData(MyClubCommonDefineData::AuctionImmediatelyRecruitOnOff) == 1;
    Items types = {{GetString(Texts::bid), +SellType::Bid}};
    if (canBuyNow)
        types = {{GetString(Texts::all), allSellTypes}, types.front(), {GetString(Texts::buyNow), +SellType::BuyOut}};
    Offer(*sellTypeDetailListUI, Texts::sale, std::move(types), last.sellType);
}

// A team without a year means all seasons of its club.
std::vector<int> AuctionSearchBoxUI::ChosenTeams() {
    if (last.team == all || last.year != all) return {last.team};
    std::vector<int> teams;
    for (int year : SearchedYears())
        for (int team : MyClubAuctionTeamSearchTBL::GetTeamsByYearOnActive(year))
            if (Manage::Utility::IsSameTeamGroup(team, last.team)) teams.push_back(team);
    return teams;
}

std::vector<uint8_t> AuctionSearchBoxUI::ChosenSellTypes() {
    if (last.sellType == allSellTypes) return {+SellType::Bid, +SellType::BuyOut};
    return {uint8_t(last.sellType)};
}

void AuctionSearchBoxUI::OnChangePlayerName(const std::string& name) { last.name = name; }

void AuctionSearchBoxUI::OnClickSearch() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    MyClub::AuctionSearchInfo info{.year = last.year,
                                   .lstTeam = ChosenTeams(),
                                   .kind = last.kind,
                                   .name = last.name,
                                   .lstPosition = last.positions.GetSelectedPosition(),
                                   .lstsellType = ChosenSellTypes()};
    info.OnSearch();
    onDetailConfirm(info);
    ClosePopup();
}

void AuctionSearchBoxUI::OnClickResetDetails() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    last = {};
    ApplyDetails();
}

void AuctionSearchBoxUI::OnClickBookmark() { MessageBoxUI::Open(MsgType::Ok, Texts::searchIsKept); }

void AuctionSearchBoxUI::ClosePopup() { SetActive(false); }
