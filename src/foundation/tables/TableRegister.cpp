#include "foundation/tables/TableRegister.h"

#include "foundation/tables/TableManager.h"

namespace {
using Getter = ITable& (*)();

std::unordered_map<std::string_view, Getter>& Getters() {
    static std::unordered_map<std::string_view, Getter> known;
    return known;
}

void Register(std::string_view names) {
    while (!names.empty()) {
        size_t end = std::min(names.find_first_of(" \n"), names.size());
        if (auto table = Getters().find(names.substr(0, end)); table != Getters().end())
            TableManager::Inst().Register(&table->second());
        names.remove_prefix(std::min(end + 1, names.size()));
    }
}
}  // namespace

bool TableRegister::Add(std::string_view name, Getter table) { return Getters().emplace(name, table).second; }

std::vector<ITable*> TableRegister::Known() {
    std::vector<ITable*> tables;
    for (auto& [name, table] : Getters()) tables.push_back(&table());
    return tables;
}

ITable& TableRegister::Find(std::string_view name) { return Getters().at(name)(); }

void TableRegister::OnMatchTBLs() {
    Register(
        R"(DefaultCommonTBL BallDataTBL BallDataZeroTBL TeamGroupTBL TeamResourceTBL TeamColorTBL TeamUniformTBL UniformListTBL
TeamDivisionTBL TeamListTBL PatchListTBL SoundTeamCheerTBL PlayerTBL PlayerBallStatTBL PlayerBaseRecordTBL
PlayerStatTBL PlayerPositionTBL PlayerReportBatterTBL PlayerReportPitcherTBL PlayerConditionTBL
SoundPlayerCheerTBL PlayerDefinePitchTBL PlayerDefinePositionIdTBL PlayerDefinePartsItemTBL
PlayerDefineTendencyTBL PlayerDefinePositionGradeTBL PartsItemTBL ConditionBuffTBL CorrectionStatValueTBL
CorrectionStatVSTBL DefaultPitcherTBL AddPitcherTBL DefaultBatterTBL AddBatterTBL DefaultDefenderTBL
AddDefenderTBL OverStatValueTBL AISimulationDataTBL AIDefenseConstTBL PitcherChangePointTBL BatterChangePointTBL
DefenderChangePointTBL RunnerChangePointTBL PitcherChangeConditionTBL BatterChangeConditionTBL
DefenderChangeConditionTBL RunnerChangeConditionTBL DefenseFormationTBL AutoDefenseFormationTBL
AIRunnerConditionTBL AIBuntConditionTBL AISituationTBL RunnerMotionConstTBL DefaultRunnerConstTBL
AddRunnerConstTBL PlayerScaleTBL CameraDataTBL IngameCommonTBL GameConfigTBL PatternHitTBL GameSpeedTBL
IngameDirectionInfoTBL GameDelayPolicyTBL AIPitcherPlayTBL AIBatterPlayTBL AIRunnerTBL
HighlightDefineTBL HighlightHomerunDefineTBL HighlightDefenseTBL SoundGroupTBL SoundListTBL CommentatorTBL CommentatorHLTBL
CommentatorListTBL PlayTypeSettingTBL WeatherSettingTBL TimeSettingTBL ShaderPropertyTBL InGameColorTBL
PartsColorTBL PartsMaterialTBL PartsRescPathTBL StadiumConfigTBL StadiumTBL StadiumDisplayVideoTBL ParkLookTBL PitchSpinTBL
IngameDirectionConstTBL IngameDirectionConditionTBL ShaderTBL PlayerPartsTBL TeamPartsTBL SliceBattedBallTBL
DHitCatchMotion_Easy_GroundTBL DHitCatchMotion_Easy_High_FlyTBL DHitCatchMotion_Easy_WaistTBL
DHitCatchMotion_Easy_HeightTBL DHitCatchMotion_SafeFast_GroundTBL DHitCatchMotion_SafeFast_WaistTBL
DHitCatchMotion_SafeFast_HeightTBL DHitCatchMotion_Tough_GroundTBL DHitCatchMotion_Tough_WaistTBL
DHitCatchMotion_Tough_HeightTBL DHitCatchMotion_Dynamic_GroundTBL DHitCatchMotion_Fence_PlayTBL
DHitCatchMotion_Line_DriveTBL DHitCatchMotionInfoTBL DThrowMotionConditionTBL DThrowMotionInfoTBL
DThrowCatchMotionConditionTBL DThrowCatchMotionInfoTBL DTagCastMotionConditionTBL DTagCastMotionInfoTBL
RunPathTBL BallPhysicsConstantsTBL HitCameraMovementTBL CameraDataDOFTBL
UserEmblemKindTBL UserSkinKindTBL HLSceneSituationTBL
HLSceneScoreGapTBL HLSceneRecordTBL HLDefineTBL DefineActionBatterTBL DefineActionPitcherTBL
DefineActionRunnerTBL PitchingReleaseZoneTBL CorrectionScoreConfirmTBL CorrectionScoreBallanceTBL BatterConstTBL
OffenseConstTBL RunnerReachMotionTBL RunnerEventMotionTBL Default_Motion_ReplaceTBL AnimatorMotionTBL AnimatorStateTBL)");
}

void TableRegister::OnContentsMatchTBLs() { Register("TodaysKeywordTBL KeywordListTBL"); }

void TableRegister::OnGameModeCommonTBLs() {}

void TableRegister::OnCommonTBLs() {
    Register(R"(ContentsColorTBL ContentsShadowTBL ContentsGradientTBL ContentsOutLineTBL TextUIEffectTBL StringTBL
StringPlayerTBL StringTipTBL CommonSlangTBL ServerAlertStringTBL ItemTBL RulePackageTBL CommonBroadCastTBL
CommonMessageTBL CommonMailTypeTBL LoginAccountSelectTBL PlatformAchievementTBL CommonDefineTBL
PlayerDefineClassTBL PlayerDefineKindTBL PlayerCardResouceTBL PlayerCardConditionResourceTBL PlayerExpTBL
PlayerCardEffectTBL PlayerLiveTBL PlayerAbleSeaonableTBL PlayerDefineEnhanceTBL ShopIntroTBL ShopTagTBL
ShopKindTBL ShopCategoryTBL ShopChargeTBL ShopNoticeProbTBL ShopPopUpTBL ShopBannerTBL LotteryEffectListTBL
LotteryEffectCameraTBL GameURLTBL ItemKindTBL ItemCategoryTBL InvenFilterTBL InvenCategoryTBL FriendDefineTBL
ConditionCommonDefineTBL AssetBundleLoadTBL TutorialGuidStringTBL TutorialMatchTeamLineupTBL
TutorialMatchPlayerInfoTBL DefineConditionTBL DefineAbilityTBL GlobalDefineTBL PowerSavingModeTBL
CommentatorTypeTBL ContentsLevelingTBL SoundDefineTBL TeamDeckSlotTBL TeamDeckListTBL TeamDeckEffectTBL
TeamDeckGradeTBL TeamDeckCardKindTBL TeamDeckConditionTypeTBL TeamDeckFilterTBL SeasonTeamDeckTBL
QuickMatchTeamDeckTBL RuleKindTBL RuleFilterTBL)");
}

void TableRegister::OnAccountTBLs() {
    Register(R"(UserLevelTBL UserSkinListTBL UserSkinTimeTBL UserEmblemListTBL UserSettingTeamTBL UserSettingDefineTBL
NewAccountCreateGiftTBL UserMasteryListTBL UserMasterySkillTBL UserMasteryStepTBL UserMasteryResetTBL)");
}

void TableRegister::OnQuickMatchTBLs() {
    Register(R"(QuickMatchTeamLineupTBL QuickMatchPlayerinfoTBL QuickMatchTeamTBL QuickMatchEventTeamTBL
QuickMatchEventTeamLineupTBL QuickMatchScheduleTBL QuickMatchCommonDefineTBL QuickMatchDefaultOptionTBL
QuickMatchPlayTypeOptionTBL QuickMatchWeatherOptionTBL QuickMatchTimeOptionTBL QuickMatchStadiumOptionTBL
QuickMatchTeamUniformListTBL QuickMatchStatisticsTBL)");
}

void TableRegister::OnMyClubTBLs() {
    Register(
        R"(MyClubCommonDefineTBL MyClubLineupDefineTBL PlayerMyClubTBL MyClubCreateTeamLineupTBL MyClubCreateTeamTBL
MyClubTeamResourceTBL MyClubPlacementMatchTeamTBL MyClubHeadCoachKindTBL MyClubHeadCoachCostTBL
MyClubHeadCoachEffectTBL MyClubHeadCoachStatTBL MyClubHeadCoachGradeTBL MyClubUniformPatchEffectTBL
MyClubUniformPatchStatTBL MyClubStaffConstTBL MyClubInventoryTBL MyClubEXPIncreaseTBL
MyClubInjuryRecoveryProbTBL MyClubTrainerTBL MyClubTutoringTBL MyClubPlayerSkillListTBL MyClubMentoringTBL
MyClubSkillChangeTBL MyClubPromoteTBL MyClubPromoteTypeTBL MyClubTrainingTBL MyClubTrainingStatTBL
MyClubCardTreeTBL MyClubHeadCoachCardResouceTBL MyClubPointChangeTBL MyClubEnhanceEffectTBL MyClubEnhanceProbTBL
MyClubEnhanceBonusProbTBL MyClubEnhanceCostTBL MyClubEnhanceShieldCostTBL MyClubEnhanceCardResourceTBL
MyClubVersusGradePointTBL MyClubVersusKindInningTBL MyClubVersusWeeklyResultGradeTBL
MyClubVersusWeeklyResultRankTBL MyClubVersusGroupTBL MyClubFarmPlayerSlotTBL MyClubFarmPlayerProbTBL
MyClubAuctionSearchTBL MyClubAuctionTeamSearchTBL MyClubAuctionSkillBasicPriceTBL MyClubAuctionBasicPriceTBL
MyClubAuctionRegisterCommissionTBL MyClubAuctionKindSearchTBL MyClubAuctionHotIssueScheduleTBL
MyClubAuctionHotIssueTypeTBL MyClubCombinationOptionTBL MyClubPlayerKindCombinatePointTBL
MyClubTrainingCombinatePointTBL MyClubCombinatePlayerKindProbTBL MyClubSpecialCombinateProbTBL SeasonDefineTBL
SeasonSpecTBL SeasonPostSeasonTBL SeasonSettingDifficultTBL SeasonGameRewardTBL SeasonPlayerRewardTBL
SeasonPennantRaceRewardTBL SeasonPostSeasonRewardTBL SeasonAwardPointFielderTBL SeasonAwardPointStarterTBL
SeasonAwardPointRelieferTBL SeasonHomerunDefineTBL SeasonHomerunTournamentTBL SeasonAllStarDefineTBL
SeasonGameMvpPointTBL SeasonWinFirstRewardTBL SeasonResultGameTBL SeasonPostSeasonScheduleTBL)");
}

void TableRegister::OnMissionTBLs() {
    Register(
        R"(MissionRepeatTBL MissionRepeatRewardTBL MissionResetTBL MissionPlayTBL MissionPlayRewardTBL MissionGrowGroupTBL
MissionGrowTBL MissionGrowReward AchievementCategoryTBL AchievementRewardTBL AchievementTBL MissionHofTBL
MissionEffectDefineTBL)");
}

void TableRegister::OnChampionshipTBLs() {
    Register(
        R"(ChampionshipDefineTBL ChampionshipDefaultOptionTBL ChampionshipInningOptionTBL ChampionshipEntryOptionTBL
ChampionshipCostOptionTBL ChampionshipCustomResultRankTBL ChampionshipPlayerTypeOptionTBL
ChampionshipUserJoinConditionTBL ChampionshipLineupConditionTBL ChampionshipSetUpTeamTBL
ChampionshipSetUpTeamLineupTBL ChampionshipMakeUpPlayerListTBL)");
}

void TableRegister::OnChallengeTBLs() {
    Register(
        R"(RankBreakerDefineTBL RankBreakerContributeRewardTBL RankBreakerParticipationRewardTBL RankBreakerStandardTBL
RankBreakerAchieveGoalTBL)");
}

void TableRegister::OnTutorialTBLs() { Register("MatchTutorialTBL"); }

void TableRegister::OnTodayModeTBLS() {
    Register(R"(TodayModePickPointTBL TodayModePickRewardTBL TodayModeWeeklyScheduleTBL TodayModeDefineTBL
TodayModeLivePredictTeamLineUpTBL TodayModeLivePredictRewardTBL
TodayModeLivePredictSubstituteListTBL)");
}

void TableRegister::OnBusinessEventTBLs() { Register("UserVIPTBL UserVIPEffectTBL"); }

void TableRegister::OnAdvertisingTBLs() {
    Register(R"(AdvertisingContentsTBL AdvertisingSettingTBL AdvertisingEffectDefineTBL AdvertisingEffectRewardTBL
AdvertisingDefineTBL)");
}
