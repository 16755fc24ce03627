#include "match/screens/opening/GameStadiumInfoUI.h"

#include "match/screens/opening/Introductions.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(GameStadiumInfoUI)

void GameStadiumInfoUI::Apply(State) { UIUtil::SetText(txtStadiumName, Match::Introductions::StadiumName()); }
