#pragma once
#include "protocol/packets/ClubPackets.h"
#include "protocol/packets/SharedBlocks.h"

namespace Net {
using MYCLUB_STAFF = MYCLUB_INFO::Staff;

// The head coach

struct HEADCOACH_PAID {
    int32_t costTID = 0;
    int32_t ticketUID = 0, ticketsLeft = 0;
    WIRE(costTID, ticketUID, ticketsLeft)
};

struct R_MYCLUB_HEADCOACH_RECRUIT {
    int32_t costTID = 0, ticketUID = 0;
    PACKET(23401, costTID, ticketUID)
};
struct A_MYCLUB_HEADCOACH_RECRUIT {
    MYCLUB_STAFF candidate;
    std::vector<GAMEMONEY> spent, wallet;
    HEADCOACH_PAID paid;
    PACKET(23402, candidate, spent, wallet, paid)
};
struct E_MYCLUB_HEADCOACH_RECRUIT {  // he still waits for a decision
    MYCLUB_STAFF candidate;
    int32_t costTID = 0;
    PACKET(23415, candidate, costTID)
};

struct R_MYCLUB_HEADCOACH_RECRUIT_DECIDE {
    bool decide = false;  // to sign him
    int32_t costTID = 0, staffTID = 0;
    PACKET(23413, decide, costTID, staffTID)
};
struct A_MYCLUB_HEADCOACH_RECRUIT_DECIDE {
    bool decide = false;
    MYCLUB_STAFF coach;
    PACKET(23414, decide, coach)
};

struct R_MYCLUB_HEADCOACH_RENEWAL {
    int32_t costTID = 0, ticketUID = 0;
    PACKET(23411, costTID, ticketUID)
};
struct A_MYCLUB_HEADCOACH_RERECRUIT {
    int32_t headCoachTID = 0;
    uint8_t grade = 0;
    int32_t expireSeconds = 0;
    std::vector<GAMEMONEY> spent, wallet;
    HEADCOACH_PAID paid;
    PACKET(23412, headCoachTID, grade, expireSeconds, spent, wallet, paid)
};

// The staff: each post has its own ids for the same two bodies.

template <uint16_t post>
struct HireRequest {
    uint8_t grade = 0;
    PACKET(post, grade)
};
template <uint16_t post>
struct HireAnswer {
    MYCLUB_STAFF hired;
    std::vector<GAMEMONEY> spent, wallet;
    PACKET(post, hired, spent, wallet)
};
using R_MYCLUB_FARM_COACH_RECRUIT = HireRequest<23501>;
using A_MYCLUB_FARM_COACH_RECRUIT = HireAnswer<23502>;
using R_MYCLUB_SCOUTER_RECRUIT = HireRequest<23504>;
using A_MYCLUB_SCOUTER_RECRUIT = HireAnswer<23505>;
using R_MYCLUB_TRAINER_RECRUIT = HireRequest<23506>;
using A_MYCLUB_TRAINER_RECRUIT = HireAnswer<23507>;

// The uniform and the patch, likewise.

struct TAKEN_OFF {
    uint8_t isDeleted = 0;
    int32_t invenUID = 0;
    WIRE(isDeleted, invenUID)
};

template <uint16_t thing>
struct EquipRequest {
    int32_t invenUID = 0;
    PACKET(thing, invenUID)
};
template <uint16_t thing>
struct EquipAnswer {
    int32_t invenUID = 0, itemTID = 0, effectTID = 0;
    uint8_t expireType = 0;
    int32_t expireSeconds = 0;
    TAKEN_OFF before;
    PACKET(thing, invenUID, itemTID, effectTID, expireType, expireSeconds, before)
};
template <uint16_t thing>
struct UnequipRequest {
    PACKET(thing)
};
template <uint16_t thing>
struct UnequipAnswer {
    TAKEN_OFF before;
    PACKET(thing, before)
};
using R_MYCLUB_UNIFORM_EQUIP = EquipRequest<23403>;
using A_MYCLUB_UNIFORM_EQUIP = EquipAnswer<23404>;
using R_MYCLUB_UNIFORM_UNEQUIP = UnequipRequest<23405>;
using A_MYCLUB_UNIFORM_UNEQUIP = UnequipAnswer<23406>;
using R_MYCLUB_PATCH_EQUIP = EquipRequest<23407>;
using A_MYCLUB_PATCH_EQUIP = EquipAnswer<23408>;
using R_MYCLUB_PATCH_UNEQUIP = UnequipRequest<23409>;
using A_MYCLUB_PATCH_UNEQUIP = UnequipAnswer<23410>;
}  // namespace Net
