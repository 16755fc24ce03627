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
    PACKET(PROTOCOL_TYPE::R_MYCLUB_HEADCOACH_RECRUIT, costTID, ticketUID)
};
struct A_MYCLUB_HEADCOACH_RECRUIT {
    MYCLUB_STAFF candidate;
    std::vector<GAMEMONEY> spent, wallet;
    HEADCOACH_PAID paid;
    PACKET(PROTOCOL_TYPE::A_MYCLUB_HEADCOACH_RECRUIT, candidate, spent, wallet, paid)
};
struct E_MYCLUB_HEADCOACH_RECRUIT {  // he still waits for a decision
    MYCLUB_STAFF candidate;
    int32_t costTID = 0;
    PACKET(PROTOCOL_TYPE::E_MYCLUB_HEADCOACH_RECRUIT, candidate, costTID)
};

struct R_MYCLUB_HEADCOACH_RECRUIT_DECIDE {
    bool decide = false;  // to sign him
    int32_t costTID = 0, staffTID = 0;
    PACKET(PROTOCOL_TYPE::R_MYCLUB_HEADCOACH_RECRUIT_DECIDE, decide, costTID, staffTID)
};
struct A_MYCLUB_HEADCOACH_RECRUIT_DECIDE {
    bool decide = false;
    MYCLUB_STAFF coach;
    PACKET(PROTOCOL_TYPE::A_MYCLUB_HEADCOACH_RECRUIT_DECIDE, decide, coach)
};

struct R_MYCLUB_HEADCOACH_RENEWAL {
    int32_t costTID = 0, ticketUID = 0;
    PACKET(PROTOCOL_TYPE::R_MYCLUB_HEADCOACH_RENEWAL, costTID, ticketUID)
};
struct A_MYCLUB_HEADCOACH_RERECRUIT {
    int32_t headCoachTID = 0;
    uint8_t grade = 0;
    int32_t expireSeconds = 0;
    std::vector<GAMEMONEY> spent, wallet;
    HEADCOACH_PAID paid;
    PACKET(PROTOCOL_TYPE::A_MYCLUB_HEADCOACH_RERECRUIT, headCoachTID, grade, expireSeconds, spent, wallet, paid)
};

// The staff: each post has its own ids for the same two bodies.

template <PROTOCOL_TYPE post>
struct HireRequest {
    uint8_t grade = 0;
    PACKET(post, grade)
};
template <PROTOCOL_TYPE post>
struct HireAnswer {
    MYCLUB_STAFF hired;
    std::vector<GAMEMONEY> spent, wallet;
    PACKET(post, hired, spent, wallet)
};
using R_MYCLUB_FARM_COACH_RECRUIT = HireRequest<PROTOCOL_TYPE::R_MYCLUB_FARM_COACH_RECRUIT>;
using A_MYCLUB_FARM_COACH_RECRUIT = HireAnswer<PROTOCOL_TYPE::A_MYCLUB_FARM_COACH_RECRUIT>;
using R_MYCLUB_SCOUTER_RECRUIT = HireRequest<PROTOCOL_TYPE::R_MYCLUB_SCOUTER_RECRUIT>;
using A_MYCLUB_SCOUTER_RECRUIT = HireAnswer<PROTOCOL_TYPE::A_MYCLUB_SCOUTER_RECRUIT>;
using R_MYCLUB_TRAINER_RECRUIT = HireRequest<PROTOCOL_TYPE::R_MYCLUB_TRAINER_RECRUIT>;
using A_MYCLUB_TRAINER_RECRUIT = HireAnswer<PROTOCOL_TYPE::A_MYCLUB_TRAINER_RECRUIT>;

// The uniform and the patch, likewise.

struct TAKEN_OFF {
    uint8_t isDeleted = 0;
    int32_t invenUID = 0;
    WIRE(isDeleted, invenUID)
};

template <PROTOCOL_TYPE thing>
struct EquipRequest {
    int32_t invenUID = 0;
    PACKET(thing, invenUID)
};
template <PROTOCOL_TYPE thing>
struct EquipAnswer {
    int32_t invenUID = 0, itemTID = 0, effectTID = 0;
    uint8_t expireType = 0;
    int32_t expireSeconds = 0;
    TAKEN_OFF before;
    PACKET(thing, invenUID, itemTID, effectTID, expireType, expireSeconds, before)
};
template <PROTOCOL_TYPE thing>
struct UnequipRequest {
    PACKET(thing)
};
template <PROTOCOL_TYPE thing>
struct UnequipAnswer {
    TAKEN_OFF before;
    PACKET(thing, before)
};
using R_MYCLUB_UNIFORM_EQUIP = EquipRequest<PROTOCOL_TYPE::R_MYCLUB_UNIFORM_EQUIP>;
using A_MYCLUB_UNIFORM_EQUIP = EquipAnswer<PROTOCOL_TYPE::A_MYCLUB_UNIFORM_EQUIP>;
using R_MYCLUB_UNIFORM_UNEQUIP = UnequipRequest<PROTOCOL_TYPE::R_MYCLUB_UNIFORM_UNEQUIP>;
using A_MYCLUB_UNIFORM_UNEQUIP = UnequipAnswer<PROTOCOL_TYPE::A_MYCLUB_UNIFORM_UNEQUIP>;
using R_MYCLUB_PATCH_EQUIP = EquipRequest<PROTOCOL_TYPE::R_MYCLUB_PATCH_EQUIP>;
using A_MYCLUB_PATCH_EQUIP = EquipAnswer<PROTOCOL_TYPE::A_MYCLUB_PATCH_EQUIP>;
using R_MYCLUB_PATCH_UNEQUIP = UnequipRequest<PROTOCOL_TYPE::R_MYCLUB_PATCH_UNEQUIP>;
using A_MYCLUB_PATCH_UNEQUIP = UnequipAnswer<PROTOCOL_TYPE::A_MYCLUB_PATCH_UNEQUIP>;
}  // namespace Net
