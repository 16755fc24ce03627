// The brackets of all sizes, for the gallery.
#include "modes/championship/bracket/ChampionshipScheduleUI.h"
#include "modes/championship/bracket/SampleBracket.h"
#include "ui/gallery/ClubGallery.h"

namespace {
// The sizes are template arguments, so that each instance is a plain function of the stage.
// ShowBracket<64, 3, 1> builds 64 players with three rounds played and shows group 1.
template <int totalRoundOf, int playedRounds, int divisionNo = 0>
void ShowBracket(const Ref<SceneObject>& stage) {
    ChampionshipScheduleUI::Load(stage)->Apply(Championship::MakeUpChampionship(totalRoundOf, playedRounds),
                                               divisionNo);
}

// The array exists for its initialisers: setting it up adds the exhibits to the gallery.
const bool showsBrackets[] = {
    ClubGallery::Add("CupOf4", ShowBracket<4, 2>),       ClubGallery::Add("CupOf8", ShowBracket<8, 2>),
    ClubGallery::Add("CupOf16", ShowBracket<16, 2>),     ClubGallery::Add("CupOf16Over", ShowBracket<16, 4>),
    ClubGallery::Add("CupGroup", ShowBracket<64, 3, 1>), ClubGallery::Add("CupGroupOf4", ShowBracket<32, 1, 1>),
    ClubGallery::Add("CupWinners", ShowBracket<64, 2>)};
}  // namespace
