/*
 * Feeds numeric codes to AppMove and checks which scene, place and tab they lead to, or what a
 * registered popup handler receives.
 */
#include "ui/app/AppMove.h"

#include <gtest/gtest.h>

#include "ui/app/AppScene.h"

OTHER_POPUPS(ShopBoxUI)

namespace {
std::vector<int> opened;
void OpenShop(int kind, int category) { opened = {kind, category}; }
}  // namespace

TEST(AppMove, LeadsToScenesAndPopups) {
    AppMove::Action(4000);
    EXPECT_EQ(AppScene::sceneType(), SceneType::None);
    AppMove::Action(10010302);
    EXPECT_EQ(AppScene::sceneType(), SceneType::MyClubScene);
    EXPECT_EQ(AppScene::subSceneType(), 6);
    EXPECT_EQ(AppScene::SubTab(), 1);

    AppMove::AddPopup(UI::ShopBoxUI, OpenShop);
    // In these cases the hundreds digit plus one is the kind: 1 gives 2. A tens digit then follows
    // the kind, 2 and 2 giving 22, while 00 gives category 0.
    AppMove::Action(90010120);
    EXPECT_EQ(opened, (std::vector{2, 22}));
    AppMove::Action(90010450);
    EXPECT_EQ(opened, (std::vector{5, 55}));
    AppMove::Action(90010000);
    EXPECT_EQ(opened, (std::vector{1, 0}));
    // A rejected code calls no handler, so the pair from the last good code stays.
    for (int none : {90010500, 90010060, 90010011, 90009999}) AppMove::Action(none);
    EXPECT_EQ(opened, (std::vector{1, 0}));
}
