#include "modes/quickmatch/QuickMatchManagerX.h"

#include <algorithm>
#include <array>

#include "foundation/app/DataCenter.h"
#include "foundation/scenes/AppScene.h"
#include "foundation/tables/TableRegister.h"
#include "modes/quickmatch/QuickMatchCommonDefineTBL.h"

TABLE(QuickMatchCommonDefineTBL)

static const bool filled =
    DataCenter::Inst::Fill<DataCenter::QuickMatchManagerX, &DataCenter::Inst::quickMatchMgr>("quickMatchMgr");

// In the club these are its versus matches and the way into one.
bool QuickMatch::Utility::IsCurrentSceneUnableInvite() {
    constexpr std::array busyInTheClub{21, 22, 23, 26};
    auto scene = AppScene::sceneType();
    return scene == SceneType::LoginScene || scene == SceneType::GamePlayScene ||
           (scene == SceneType::MyClubScene &&
            std::ranges::find(busyInTheClub, AppScene::subSceneType()) != busyInTheClub.end());
}
