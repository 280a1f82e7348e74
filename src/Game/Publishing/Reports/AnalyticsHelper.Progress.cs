using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Tidemark.Game;

// How far the player has come.
public static partial class AnalyticsHelper
{
    /// <param name="levelNumber">The number of the mission on its island, from 1 on.</param>
    public static void LevelUp(int levelNumber) => TrackWithState("level", levelNumber);

    /// <summary>Reports that a mission starts.</summary>
    public static void LevelResourceState(int missionIdx, string missionId) => TrackWithState("mission_start_state", missionIdx, missionId);

    public static void OpenHeroScreen() => TrackWithState("player_info_menu_open");
    public static void PrincessWasSaved() => TrackWithState("princess_release");
    public static void PortalStoneWasFount(ResourceType type) => TrackWithState("portal_stone_was_found", text: type.ToString());
    public static void TrackEnemyKill(AIEnemyType enemy) => TrackWithState("kill", ReportContext.LevelNumber, enemy.ToString());

    /// <param name="enemyId">The enemy who has beaten the hero; null if unknown.</param>
    public static void TrackPlayerKill(string? enemyId) => TrackWithState("death", ReportContext.LevelNumber, enemyId ?? "unknown_killer");

    /// <param name="id">The building site.</param>
    /// <param name="productId">What was built there.</param>
    public static void Build(string id, string productId) => TrackWithState("build", text: new JObject { [id] = productId }.ToString(Formatting.None));

    public static void ConstructionUpgrade(UpgradeType type, int level) => TrackUpgrade("construction_upgrade", type);
    public static void SkillUpgrade(UpgradeType type, int level) => TrackUpgrade("skill_upgrade", type);

    /// <summary>Reports that a mine of gems was improved.</summary>
    public static void TrackSpecialMineUpgrade(ResourceType type, UpgradeMineType upgradeType) => TrackTexts("special_mine_upgrade", new JObject
    {
        ["time"] = World.Current.Clock.UtcNow.ToString(CultureInfo.CurrentCulture),
        ["resource_type"] = type.ToString(),
        ["upgrade_type"] = upgradeType.ToString(),
    }.ToString(Formatting.None));

    public static void TrackMinesUpgrade(int minesLevel) => Kit.TrackEvent("mines_upgrade", minesLevel, Now.Level, "", "");

    public static void TeleportUseEvent(string source, string target) => TrackTexts("teleport_move", ReportContext.Mission, new JObject
    {
        ["location"] = ReportContext.Location,
        ["source"] = source,
        ["target"] = target,
    }.ToString(Formatting.None));

    public static void TrackTutorialStep(string name) => Kit.TrackTutorialStep("main_funnel", name);

    private static void TrackUpgrade(string name, UpgradeType type) => TrackWithState(name, GameSettings.Instance.UpgradeTypePosition(type), type.ToString());
}
