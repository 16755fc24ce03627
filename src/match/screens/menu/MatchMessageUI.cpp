#include "match/screens/menu/MatchMessageUI.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(MatchMessageUI)

void MatchMessageUI::Open(Kind kind) {
    constexpr int battingTitle = 813341, pitchingTitle = 813342, battingText = 813343, pitchingText = 813344;
    UIUtil::SetText(txt_Title, kind == Kind::Batting ? battingTitle : pitchingTitle);
    UIUtil::SetText(txt_Message, kind == Kind::Batting ? battingText : pitchingText);
    SetActive(true);
}
