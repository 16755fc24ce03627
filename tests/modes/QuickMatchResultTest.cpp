#include <gmock/gmock.h>

#include "facts/quickmatch/QuickMatchManagerX.h"
#include "modes/GalleryResults.h"
#include "modes/quickmatch/scene/QuickMatchResultSceneUI.h"
#include "tests/lobby/Lobby.h"

namespace {
struct QuickMatchResults : WithLobby {
    QuickMatchResults() { lobby->SetActive(false); }
    static std::string Label(const char* button) { return Driver::FindVisible(button)->GetBelow<Text>()->GetText(); }
};
}  // namespace

TEST_F(QuickMatchResults, OnlyTheFirstGameLeadsToTheNextOne) {
    using enum QuickMatch::Mode;
    DataCenter::QuickMatchManagerX::Get().hasHadFirstGame = true;
    auto match = GalleryResults::PlayOut(0, Match::GameSubMode::Quick_Friend);
    match->gameResult.forfeitedBy = FieldType::Away;
    auto pages = UIBase::MakeUI<QuickMatchResultSceneUI>(&MainUI::Layer(1), UIResc(12039));
    for (auto [mode, next, beside] : {std::tuple(vsCom, "Another game", "Done"),
                                      {vsFriend, "Done", "Ask for a rematch"},
                                      {vsUser, "Done", "Play again"}}) {
        pages->Apply(mode, 3, match);
        Touch("Next");
        EXPECT_EQ(Label("Next"), next) << NameOf(mode);
        EXPECT_THAT(Label("Rematch"), testing::StartsWith(beside)) << NameOf(mode) << ", also when one has given up";
    }
}
