/*
 * Asks the service for the past winners and lists them on a page of their own. The Open without
 * arguments only sends the request; the answer goes to the other Open, which makes the box, keeps
 * the answer in it and shows either the list or the group for an empty one. The rows are filled
 * from the kept answer, and each looks up its winner's profile by account ID.
 */
#include "modes/championship/official/lobby/ChampionshipOfficialChampionsBoxUI.h"

#include "facts/championship/tables/ChampionshipDefineTBL.h"
#include "net/Request.h"
#include "protocol/championship/ChampionshipRecords.h"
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

void ChampionshipOfficialChampionsItemUI::Apply(const Told::Champion& champion,
                                                const std::vector<Net::CHAMP_PROFILE>& users) {
    // A roster that the table doesn't know clears the label, so that no earlier text stays in the
    // row.
    const auto lineup = ChampionshipPlayerTypeOptionTBL::GetData(champion.rosterTID);
    if (lineup)
        UIUtil::SetText(label_Lineup, lineup->nameStringID);
    else
        UIUtil::SetText(label_Lineup, "");
    UIUtil::SetText(label_RoomName, champion.roomName);
    UIUtil::SetText(label_Date, Texts::dateOfCup, champion.endDate.year(), champion.endDate.month(),
                    champion.endDate.day());
    // Of some nothing is known any more.
    const auto winner = std::ranges::find(users, champion.accountID, [](auto& one) { return one.user.accountID; });
    // Without a profile a default User stands in for the winner. The lineup, the cup's name and
    // the date come from the champion record and are shown all the same.
    const auto user = winner != users.end() ? Net::GProtocol::ToUser(*winner) : Championship::User();
    UIUtil::SetText(label_UserName, user.accountName);
    UIUtil::SetText(label_Level, Texts::levelInCup, user.accountLV());
    UIUtil::SetImage(sprite_Emblem, Manage::Emblem::Utility::GetUserEmblem(user.emblemTID));
}

void ChampionshipOfficialChampionsBoxUI::Open() {
    const int count = ChampionshipDefineTBL::GetData(ChampionshipDefineData::OfficialGenerationListMax);
    Net::Ask<Net::A_CHAMP_RECORD_OFFICIAL_CHAMPION>(Net::R_CHAMP_RECORD_OFFICIAL_CHAMPION{1, count},
                                                    [](auto& told) { Open(told); });
}

void ChampionshipOfficialChampionsBoxUI::Open(const Net::A_CHAMP_RECORD_OFFICIAL_CHAMPION& told) {
    auto box = MainUI::Open<ChampionshipOfficialChampionsBoxUI>(UI::ChampionshipOfficialChampionsBoxUI);
    if (!box) return;
    // Copied before the list is shown, because the rows read box->told and the parameter is only a
    // reference, which need not outlive this call.
    box->told = told;
    UIUtil::SetActive(box->go_EmptyGroup, told.champions.empty());
    UIUtil::SetActive(box->go_ValueGroup, !told.champions.empty());
    box->unit_Scroll->ShowList<ChampionshipOfficialChampionsItemUI>(
        int(told.champions.size()), Bind(box.get(), [box](ChampionshipOfficialChampionsItemUI& row, int index) {
            // The index counts champions only. The users go in whole, since Apply finds the right
            // one by account and not by position.
            row.Apply(box->told.champions[size_t(index)], box->told.users);
        }));
}
