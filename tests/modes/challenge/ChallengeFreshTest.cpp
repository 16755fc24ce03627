#include "modes/challenge/scene/ChallengeScene.h"
#include "protocol/challenge/Challenge.h"
#include "service/server/Daily.h"
#include "tests/club/InClub.h"
#include "tests/protocol/Fresh.h"

using namespace Net::GProtocol;

struct ChallengeFresh : Fresh<InClub> {};

TEST_F(ChallengeFresh, ItsPlacesShowHowTheDayGoes) {
    using Place = ChallengeSubSceneType;
    ASSERT_TRUE(Found());
    AppScene::Load(SceneType::ChallengeScene, +Place::NonScene, true);
    ASSERT_TRUE(Until([] { return bool(ChallengeScene::Current()); }));
    auto at = [](Place place) { return [place] { ChallengeScene::GoTo(place); }; };
    Check({"a free match was played", "RankBreakerProgressSceneUI/Rankers", at(Place::RankBreakerProgress),
           at(Place::NonScene), [this] {
               Service::Daily::Add(store, account(), Service::Daily::Thing::Challenge);
               OnSend_R_RANKBREAKER_LIST();
           }});
}
