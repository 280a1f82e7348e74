namespace Tidemark.Game;

/// <summary>Asks for a look at the editor for flags, and be it a short one.</summary>
public sealed class IslandNameFlagMissionCondition : MissionCondition
{
    private GameSaveData? _save;

    public override Transform? GetCameraFocus(Transform? defaultTarget) => GetCameraFocusByMask("FlagStuff") ?? defaultTarget;

    protected override void OnInitialize()
    {
        _save = Save;
        _save.VavazovoScreenWasShown += ForceComplete;
        if (IslandNames.FindChosen(_save.LastIslandLocation) is not null || _save.GetIslandFlagData(_save.LastIslandLocation)?.LooksLike(new FlagDataContainer()) == false)
            ForceComplete();
    }

    protected override void OnDeInitialize()
    {
        _save?.VavazovoScreenWasShown -= ForceComplete;
        _save = null;
    }
}
