/*
 * Spreads one player over the texts and portrait of a template. Apply reads the card and passes
 * each value, with the format flags kept in the three records, to a setter. Each setter writes one
 * thing and can be called alone, with flags of the caller's choosing.
 */
#include "ui/widgets/cards/UnitPlayerUI.h"

#include "cards/PlayerFactory.h"
#include "cards/utility/PlayerUtility.h"
#include "cards/utility/TextUtility.h"
#include "runtime/draw/Texture.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/String.h"
#include "ui/UIUtil.h"
#include "ui/pictures/PlayerPhoto.h"

namespace UnitS {
RECORD(Player)
RECORD(Lineup)
}  // namespace UnitS

COMPONENT(UnitPlayerUI)

using namespace Manage::Utility;

void UnitPlayerUI::Apply(const Shared<PlayerBase>& player) {
    // Without a player the widgets keep what they showed before.
    if (!player) return;
    // SetPlayerName takes the flag before the year, while Name::SetName takes the year before the
    // flag.
    SetPlayerName(player->name(), playerName.isYear, player->year());
    SetPlayerYear(player->year(), playerName.isFull);
    SetPlayerOverall(player->overall());
    SetPlayerPhoto(*player);
    SetPlayerMainPosition(player->mainPosition(), playerData.isEnglish);
    SetPlayerLineupPosition(player->position(), player->slotIndex(), lineupData.isEnglish, lineupData.isPitcherPosName,
                            lineupData.isP);
    // Slots count from 0, so slot 0 shows as 1.
    SetPlayerLineupBattingNo(player->slotIndex() + 1);
    SetPlayerLineupRoster(RosterType(player->rosterNO));
    SetPlayerDescription(player->cardTID());
}

// Builds a fresh card for the ID, so what shows is the card as new, not one that somebody owns.
void UnitPlayerUI::Apply(int cardTID) { Apply(PlayerFactory::BuildNewCard(cardTID)); }

void UnitPlayerUI::SetPlayerOverall(int overall) { UIUtil::SetText(playerData.txtOverall, ToText(overall)); }

void UnitPlayerUI::SetPlayerPhoto(const PlayerBase& player) {
    // The check also spares the search for a photo when the template has no place for it.
    if (playerData.rawPhoto) playerData.rawPhoto->SetTexture(Card::Utility::GetPlayerPhoto(player));
}

void UnitPlayerUI::SetPlayerMainPosition(PlayerPosition position, bool isEnglish) {
    UIUtil::SetText(playerData.txtPosition, isEnglish ? GetPositionNameENG(position) : GetPositionName(position));
}

// Each pitcher flag counts in one language: isP with isEnglish, isPosName without it. A pitcher in
// slot 0 with isPosName gets the name for that slot; with isEnglish set as well, isPosName is
// ignored. Other cases, and all fielders, fall through to the plain position name.
void UnitPlayerUI::SetPlayerLineupPosition(PlayerPosition position, int slotIndex, bool isEnglish, bool isPosName,
                                           bool isP) {
    bool isPitcher = IsPitcherPosition(position);
    if (isPitcher && isEnglish && isP)
        UIUtil::SetText(lineupData.txtPosition, Texts::posP);
    else if (isPitcher && !isEnglish && isPosName)
        UIUtil::SetText(lineupData.txtPosition, GetLineupPositionPitcherName(slotIndex));
    else
        SetPlayerLineupPosition(position, isEnglish);
}

void UnitPlayerUI::SetPlayerLineupPosition(PlayerPosition position, bool isEnglish) {
    UIUtil::SetText(lineupData.txtPosition, isEnglish ? GetPositionNameENG(position) : GetPositionName(position));
}

void UnitPlayerUI::SetPlayerLineupBattingNo(int battingNO) {
    // A space stands for no number, so the text of the previous player is overwritten.
    UIUtil::SetText(lineupData.txtBattingNo, battingNO == -1 ? " " : ToText(battingNO));
}

void UnitPlayerUI::SetPlayerLineupRoster(RosterType rosterNO) {
    UIUtil::SetText(lineupData.txtRosterNo, GetRosterName(rosterNO));
}

void UnitPlayerUI::SetPlayerDescription(int descriptionID) {
    UIUtil::SetText(playerName.txtDesc, GetString(descriptionID));
}
