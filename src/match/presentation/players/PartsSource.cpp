#include "match/presentation/players/PartsSource.h"

#include "cards/tables/PlayerTBL.h"
#include "cards/tables/UniformListTBL.h"
#include "match/presentation/players/PartsItemTables.h"
#include "match/presentation/players/PlayerScaleTBL.h"
#include "runtime/base/Format.h"

namespace {
constexpr int noItem = -1;
// The first items of bare skin. Arms come slim and then thick.
constexpr int armsL = 30100022, armsR = 30110022, handsL = 30120001, handsR = 30130001, ofEach = 5;

int PriorityPartsID(int firstTID, int secondTID) { return firstTID >= 1 ? firstTID : secondTID; }
}  // namespace

PartsSource::PartsSource(int playerTID, int playerCardTID, int teamPartsTID)
    : player(PlayerPartsTBL::GetData(playerCardTID)), team(TeamPartsTBL::GetData(teamPartsTID)) {
    if (auto scale = PlayerScaleTBL::Find(playerTID, player ? player->scaleTID : -1)) body = scale->type;
    auto card = PlayerTBL::GetData(playerCardTID);
    if (!card) return;
    race = raceType(card->race);
    skin = card->skin;
    backNo = ToText(card->backNO);
    auto uniform = UniformListTBL::GetData_TeamPartsTID(teamPartsTID);
    if (!uniform || uniform->useBackName) backName = card->backName;
}

PartsSource PartsSource::Official(int face, int teamPartsTID) {
    constexpr int skins[] = {1, 5, 2, 3};  // of their faces
    const int index = std::clamp(face, 0, int(std::size(skins)) - 1);
    PartsSource official(0, index + 1, teamPartsTID);
    official.skin = skins[index];
    return official;
}

PartsSource PartsSource::Umpire(Engine::E_PLAYER_POSITION role) {
    return Official(+role - +Engine::ePP_JUDGE_H, TeamPartsTBL::umpires);
}

PartsSource PartsSource::Coach(Engine::E_PLAYER_POSITION role, int teamPartsTID) {
    constexpr int firstNumber = 81;
    const int index = +role - +Engine::ePP_COACH_1B;
    PartsSource coach = Official(index, teamPartsTID);
    coach.backNo = ToText(firstNumber + index);
    return coach;
}

int PartsSource::GetPartsID(partsType type) const {
    using enum partsType;
    if (!isValid()) return noItem;
    const PlayerPartsData& own = *player;
    const TeamPartsUndershirts& shirt = team->undershirts[size_t(this->body)];
    const TeamPartsUniform& uniform = team->uniform[size_t(this->body)];
    bool hasShortSleeves = own.type_arm == armType::undershirt_short;
    bool hasLongSleeves = own.type_arm == armType::undershirt_long;
    auto glove = [&](int PlayerPartsDefense::*id) { return PriorityPartsID(own.defense.*id, team->defense.*id); };
    auto gear = [&](int PlayerPartsCatcher::*id) { return PriorityPartsID(own.catcher.*id, team->catcher.*id); };
    switch (type) {
        case face: return own.common.face;
        case glass: return own.common.goggle;
        case partsType::body: return uniform.upperBody;
        case pants: return own.type_pants == pantsType::over_socks ? uniform.lowerSocks : noItem;
        case underShirtHalfL:
            return hasShortSleeves ? PriorityPartsID(own.common.underShirtHalfL, shirt.undershirtHalfL) : noItem;
        case underShirtHalfR:
            return hasShortSleeves ? PriorityPartsID(own.common.underShirtHalfR, shirt.undershirtHalfR) : noItem;
        case beard: return own.common.beard;
        case hair: return own.common.hair;
        case neckless: return own.common.neckless;
        case spike: return PriorityPartsID(own.common.spike, team->spike);
        case armL: return hasLongSleeves ? shirt.undershirtL : FindSkinParts(type);
        case armR: return hasLongSleeves ? shirt.undershirtR : FindSkinParts(type);
        case handL:
        case handR: return FindSkinParts(type);
        case b_helmet: return own.type_helmet == helmetType::both ? team->batter.helmetBoth : noItem;
        case b_batL: return PriorityPartsID(own.batter.batL, team->batter.batL);
        case b_batR: return PriorityPartsID(own.batter.batR, team->batter.batR);
        case b_armBandL: return own.batter.armGuardL;
        case b_armBandR: return own.batter.armGuardR;
        case b_elbowGuardL: return own.batter.elbowGuardL;
        case b_elbowGuardR: return own.batter.elbowGuardR;
        case b_footGuardL: return own.batter.footGuardL;
        case b_footGuardR: return own.batter.footGuardR;
        case b_batter_gloveL: return own.batter.batGloveL;
        case b_batter_gloveR: return own.batter.batGloveR;
        case r_runnerGloveL: return own.runner.runnerGloveL;
        case r_runnerGloveR: return own.runner.runnerGloveR;
        case d_cap:
            if (own.type_cap == capType::normal) return team->capNormal;
            return own.type_cap == capType::snapback ? team->capSnapback : noItem;
        case d_pitcher_gloveL: return glove(&PlayerPartsDefense::pitcherGloveL);
        case d_pitcher_gloveR: return glove(&PlayerPartsDefense::pitcherGloveR);
        case d_firstBase_gloveL: return glove(&PlayerPartsDefense::fbGloveL);
        case d_firstBase_gloveR: return glove(&PlayerPartsDefense::fbGloveR);
        case d_infield_gloveL: return glove(&PlayerPartsDefense::infieldGloveL);
        case d_infield_gloveR: return glove(&PlayerPartsDefense::infieldGloveR);
        case d_outfield_gloveL: return glove(&PlayerPartsDefense::outfieldGloveL);
        case d_outfield_gloveR: return glove(&PlayerPartsDefense::outfieldGloveR);
        case c_helmet: return gear(&PlayerPartsCatcher::catcherHelmet);
        case c_body: return gear(&PlayerPartsCatcher::catcherBody);
        case c_footGuard: return gear(&PlayerPartsCatcher::catcherGuard);
        case c_glove: return gear(&PlayerPartsCatcher::catcherGlove);
        default: return noItem;
    }
}

int PartsSource::GetPantsPartsID(pantsVar var) const {
    if (!isValid() || player->type_pants != pantsType::normal) return noItem;
    const TeamPartsUniform& uniform = team->uniform[size_t(body)];
    return var == pantsVar::left    ? uniform.lowerGuardL
           : var == pantsVar::right ? uniform.lowerGuardR
                                    : uniform.lowerNormal;
}

int PartsSource::GetHelmetPartsID(helmetVar var) const {
    if (!isValid()) return noItem;
    const TeamPartsBatter& batter = team->batter;
    bool isFlapLeft = var == helmetVar::left;  // as a right-hander wears it
    if (player->type_helmet == helmetType::normal) return isFlapLeft ? batter.helmetNormalR : batter.helmetNormalL;
    if (player->type_helmet == helmetType::faceGuard) return isFlapLeft ? batter.helmetGuardR : batter.helmetGuardL;
    return noItem;
}

std::vector<int> PartsSource::GatherSkinParts() {
    std::vector<int> items;
    for (int first : {armsL, armsL + ofEach, armsR, armsR + ofEach, handsL, handsR})
        for (int id = first; id < first + ofEach; ++id)
            if (PartsItemTBL::GetData(id)) items.push_back(id);
    return items;
}

// Five of each are made, and the league has more kinds of skin than that: he takes the nearest, and it is dyed.
int PartsSource::FindSkinParts(partsType type) const {
    int thick = body == bodyType::normal ? 0 : ofEach;
    int first = type == partsType::armL    ? armsL + thick
                : type == partsType::armR  ? armsR + thick
                : type == partsType::handL ? handsL
                                           : handsR;
    int nearest = noItem, least = INT_MAX;
    for (int id = first; id < first + ofEach; ++id) {
        auto item = PartsItemTBL::GetData(id);
        if (!item || item->type != type) continue;
        int distance = 2 * std::abs(item->racevalue - skin) + (item->race != race);
        if (distance < least) {
            least = distance;
            nearest = id;
        }
    }
    return nearest;
}
