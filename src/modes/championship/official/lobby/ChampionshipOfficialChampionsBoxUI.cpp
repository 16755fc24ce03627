#include "modes/championship/official/lobby/ChampionshipOfficialChampionsBoxUI.h"

#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/ChampionshipBracket.h"
#include "texts/ChampionshipOfficials.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/pictures/EmblemUtility.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(ChampionshipOfficialChampionsItemUI)
COMPONENT(ChampionshipOfficialChampionsBoxUI)
POPUP(ChampionshipOfficialChampionsBoxUI, 139, Popup::Page, 920,
      UIResc("Championship", "Official/ChampionshipOfficialChampionsBoxUI"))

void ChampionshipOfficialChampionsItemUI::Apply(const Championship::Champion& champion) {
    const auto lineup = ChampionshipPlayerTypeOptionTBL::GetData(champion.rosterTID);
    if (lineup)
        UIUtil::SetText(label_Lineup, lineup->nameStringID);
    else
        UIUtil::SetText(label_Lineup, "");
    UIUtil::SetText(label_RoomName, champion.roomName);
    UIUtil::SetText(label_Date, Texts::dateOfCup, champion.endDate.year(), champion.endDate.month(),
                    champion.endDate.day());
    const Championship::User user = champion.championData ? *champion.championData : Championship::User();
    UIUtil::SetText(label_UserName, user.accountName);
    UIUtil::SetText(label_Level, Texts::levelInCup, user.accountLV());
    UIUtil::SetImage(sprite_Emblem, Manage::Emblem::Utility::GetUserEmblem(user.emblemTID));
}

void ChampionshipOfficialChampionsBoxUI::Open(const std::vector<Championship::Champion>& champions) {
    auto box = MainUI::Open<ChampionshipOfficialChampionsBoxUI>(UI::ChampionshipOfficialChampionsBoxUI);
    if (!box) return;
    box->lstChamps = champions;
    UIUtil::SetActive(box->go_EmptyGroup, champions.empty());
    UIUtil::SetActive(box->go_ValueGroup, !champions.empty());
    box->unit_Scroll->ShowList<ChampionshipOfficialChampionsItemUI>(
        int(champions.size()), Bind(box.get(), [box](ChampionshipOfficialChampionsItemUI& row, int index) {
            row.Apply(box->lstChamps[size_t(index)]);
        }));
}
