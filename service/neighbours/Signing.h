#pragma once
#include "service/club/Cards.h"
#include "service/neighbours/NeighbourTBL.h"

namespace Service::Neighbours {
// A place in a neighbour's club, and whom the club wants for it.
struct Post {
    PlayerPosition position;  // where the player belongs
    PlayerPosition plays;     // Max on the bench
    int slot;
    int better;  // than the rest of the club
};
const std::vector<Post>& Posts();

// A player whom a club has signed for one of its posts.
class Signing {
public:
    static Signing In(const NeighbourData& owner, size_t post, int month);

    Cards::Owned CardIn(int month) const;
    float OverallIn(int month) const;

private:
    static constexpr int months = 10;  // of a contract

    Signing(const NeighbourData& owner, size_t post, int number);

    static int Shift(const NeighbourData& owner, size_t post);
    int BeginOf(int contract) const { return contract * months - Shift(owner, post); }
    uint64_t Seed() const { return uint64_t(owner.accountID) << 32 | post << 16 | uint64_t(uint16_t(number)); }
    int Choose(float overall, Random& luck) const;
    bool isKept() const;

    struct Work {
        int levels = 0, trainings = 0;
    };
    Work WorkUntil(int month) const;
    void Train(Cards::Owned& card, Work work) const;

    const NeighbourData& owner;
    const size_t post;
    const int number;
    float wanted = 0;
    Row<PlayerData> design;
};
}  // namespace Service::Neighbours
