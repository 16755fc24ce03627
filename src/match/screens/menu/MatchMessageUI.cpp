#include "match/screens/menu/MatchMessageUI.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/MatchMenu.h"
#include "ui/UIUtil.h"

COMPONENT(MatchMessageUI)

void MatchMessageUI::Open(Kind kind) {
    UIUtil::SetText(txt_Title, kind == Kind::Batting ? Texts::youAreBatting : Texts::youArePitching);
    UIUtil::SetText(txt_Message, kind == Kind::Batting ? Texts::howToBat : Texts::howToPitch);
    SetActive(true);
}
