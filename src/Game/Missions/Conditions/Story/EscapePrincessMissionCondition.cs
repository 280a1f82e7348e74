namespace Tidemark.Game;

/// <summary>Asks for the princess to be free.</summary>
public sealed class EscapePrincessMissionCondition : MissionCondition
{
    private GameSaveData? _save;

    public override Transform? GetCameraFocus(Transform? defaultTarget) => defaultTarget ?? Link?.GetPreviewObject();

    protected override void OnInitialize()
    {
        if (WasPerformed)
            return;
        _save = Save;
        _save.PrincessEscaped += Check;
        Check();
    }

    protected override void OnDeInitialize()
    {
        _save?.PrincessEscaped -= Check;
        _save = null;
    }

    private void Check()
    {
        if (_save!.PrincessWasEscaped)
            CurrentValue = 1;
    }
}
