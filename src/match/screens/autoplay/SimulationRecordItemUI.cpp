#include "match/screens/autoplay/SimulationRecordItemUI.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/style/UISprite.h"
#include "ui/widgets/PlayResultTexts.h"

#include "facts/match/GameSituation.h"
#include "texts/MatchMenu.h"
#include "ui/pictures/CardImages.h"

COMPONENT(SimulationRecordItemUI)

void SimulationRecordItemUI::Apply(const Match::Player& batter, const Match::GameSituationInfo& play) {
    using enum ColorUnit::State;
    UIUtil::SetText(txt_Index, "{0}", play.index + 1);
    UIUtil::SetText(txt_Name, "'{0} {1}", batter.playerBase->ToYearString(), batter.name());
    Manage::Utility::SetTagImage(img_CardKind, batter.playerBase->cardKindTID());
    UIUtil::SetText(txt_Ovr, Texts::shortOverall, batter.gameOverall());
    UIUtil::SetText(txt_Record, Unit::Utility::GetResultShortString(play.situation));
    const bool isOnBase = play.situation <= Match::GameSituationType::HBP;
    img_RecordBG->SetColorOption(play.situation == Match::GameSituationType::HR ? Custom1
                                 : isOnBase                                     ? Custom2
                                                                                : Custom0);
}
