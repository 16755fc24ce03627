#pragma once

namespace Net {
struct CardTrainingResult;
}
class PlayerTrainingResultEffectBoxUI;

// Beside the result of a training stands the same player's next one: a touch fills up his experience and trains him.
namespace TrainAgain {
void Offer(PlayerTrainingResultEffectBoxUI& result, const Net::CardTrainingResult& last);
void OnFilledUp(const Net::CardTrainingResult& last);
}  // namespace TrainAgain
