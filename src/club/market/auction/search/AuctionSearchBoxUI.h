#pragma once
#include "club/market/auction/search/AuctionSearchInfo.h"
#include "club/market/auction/search/AuctionSearchPositionSelectorUI.h"
#include "ui/widgets/UnitFluidScrollUI.h"

class InputField;

// What the player looks for on the market. The box opens with his last search for as long as the game runs.
class AuctionSearchBoxUI : public UIBase {
public:
    static void Open(Action<const MyClub::AuctionSearchInfo&> onSearch);  // with the cards that were found

    void Init() override;
    void OnBackKey() override { ClosePopup(); }

private:
    static constexpr int all = 0, allSellTypes = -1;
    struct Choice {
        std::string name;
        int kind = all, year = all, team = all, sellType = allSellTypes;
        AuctionSearchPositionSelectorUI::Marks positions;
    };
    using Items = std::vector<UnitFluidScrollUI::DetailItem>;

    static std::vector<int> ChosenTeams();
    static std::vector<uint8_t> ChosenSellTypes();
    void ApplyDetails();
    void Offer(UnitFluidScrollUI& wheel, int titleID, Items items, int& chosen, Action<> onChosen = {});
    void OfferKinds();
    void OfferYears();
    void OfferTeams();
    void OfferSellTypes();

    void OnChangePlayerName(const std::string& name);
    void OnClickSearch();
    void OnClickResetDetails();
    void OnClickBookmark();
    void ClosePopup();

    static Choice last;

    Ref<InputField> inputField_PlayerName;
    Ref<UnitFluidScrollUI> kindDetailListUI, yearDetailListUI, teamDetailListUI, sellTypeDetailListUI;
    Ref<AuctionSearchPositionSelectorUI> positionSelectorUI;
    Action<const MyClub::AuctionSearchInfo&> onDetailConfirm;

    FIELDS(UIBase, inputField_PlayerName, kindDetailListUI, yearDetailListUI, teamDetailListUI, sellTypeDetailListUI,
           positionSelectorUI)
    METHODS(OnChangePlayerName, OnClickSearch, OnClickResetDetails, OnClickBookmark, ClosePopup)
};
