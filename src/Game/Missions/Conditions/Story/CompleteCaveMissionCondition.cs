namespace Tidemark.Game;

/// <summary>Asks for caves to be cleared.</summary>
public sealed class CompleteCaveMissionCondition : MissionCondition
{
    private GameSaveData? _save;

    public override Transform? GetCameraFocus(Transform? defaultTarget) => defaultTarget ?? Nearest.Cave;

    protected override void OnInitialize()
    {
        _save = Save;
        _save.CompleteCavesTutorial = TutorialId;
        _save.CaveCompleted += Count;
        Count();
    }

    protected override void OnDeInitialize()
    {
        _save?.CaveCompleted -= Count;
        _save = null;
    }

    private void Count() => CurrentValue = Math.Max(CurrentValue, _save!.TutorialCompleteCavesCounter);
}
