#pragma once
#include "cards/PlayerPosition.h"
#include "cards/RosterType.h"
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"
#include "ui/widgets/cards/UnitSName.h"

class Image;
class PlayerBase;
class RawImage;

namespace UnitS {
class Player : public Record {
public:
    Ref<RawImage> rawPhoto;
    Ref<Text> txtPosition, txtOverall;
    bool isEnglish = true;  // the position as "SS"

    FIELDS(Record, rawPhoto, txtPosition, txtOverall, isEnglish)
};

// His place in the lineup.
class Lineup : public Record {
public:
    Ref<Text> txtRosterNo, txtPosition, txtBattingNo;
    bool isEnglish = true;
    bool isPitcherPosName = false;  // a pitcher by his place: "First starter"
    bool isP = false;               // every pitcher as "P"

    FIELDS(Record, txtRosterNo, txtPosition, txtBattingNo, isEnglish, isPitcherPosName, isP)
};
}  // namespace UnitS

// Shows a player in words and with his portrait: whatever of these its template has.
class UnitPlayerUI : public UIBase {
public:
    void Apply(const Shared<PlayerBase>& player);
    void Apply(int cardTID);  // nothing for a card there is none of

    void SetPlayerName(const std::string& name, bool isYear, int year) { playerName.SetName(name, year, isYear); }
    void SetPlayerYear(int year, bool isFull) { playerName.SetYear(year, isFull); }
    void SetPlayerOverall(int overall);
    void SetPlayerPhoto(const PlayerBase& player);
    void SetPlayerMainPosition(PlayerPosition position, bool isEnglish);
    void SetPlayerLineupPosition(PlayerPosition position, int slotIndex, bool isEnglish, bool isPosName, bool isP);
    void SetPlayerLineupPosition(PlayerPosition position, bool isEnglish);
    void SetPlayerLineupBattingNo(int battingNO);  // -1 for none
    void SetPlayerLineupRoster(RosterType rosterNO);
    void SetPlayerDescription(int descriptionID);

private:
    UnitS::Name playerName;
    UnitS::Player playerData;
    UnitS::Lineup lineupData;

    FIELDS(UIBase, playerName, playerData, lineupData)
};
