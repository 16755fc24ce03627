/*
 * Rebuilds a club's work on a card from stored numbers: training, then skills, then enhancement.
 * Each part is first written to the card's club info or gathered in a StatUnit, and then handed to
 * the card as the layer of its own PlayerStatus key.
 */
#include "cards/club/Development.h"

#include "cards/club/MyClubInfo.h"

namespace MyClub {
void Develop(PlayerBase& card, const Development& made) {
    // Has to come first, since the steps below reach through card.myClubInfo.
    card.MyClubInfoInit();
    StatUnit training;
    for (size_t i = 0; i < made.trainingStats.size(); ++i)
        training.Add(PlayerDetailStat(int(i)), made.trainingStats[i]);
    card.MyClubAddStat(PlayerStatus::Training, training);
    card.myClubInfo->training.Build(made.trainingExp, made.trainingCount);
    for (size_t slot = 0; slot < made.skillTIDs.size(); ++slot)
        card.myClubInfo->attribute.Build(int(slot), made.skillTIDs[slot]);
    // The slots must be filled before this, because GetStat reads the skills from them.
    card.MyClubAddStat(PlayerStatus::Attribute, card.myClubInfo->attribute.GetStat());
    SetEnhancement(card, made.enhanceCount, made.enhancePoint);
}

void SetEnhancement(PlayerBase& card, int count, int point) {
    auto& enhance = card.myClubInfo->enhance;
    enhance.Build(count, point);
    card.MyClubAddStat(PlayerStatus::Enhance, enhance.GetStat());
}
}  // namespace MyClub
