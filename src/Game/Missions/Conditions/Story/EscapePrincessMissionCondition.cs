namespace Tidemark.Game;

/// <summary>Asks the player to free the princess.</summary>
public sealed class EscapePrincessMissionCondition : MissionCondition
{
    public override Transform? GetCameraFocus(Transform? defaultTarget) => defaultTarget ?? Link?.GetPreviewObject();

    protected override void OnInitialize()
    {
        if (WasPerformed)
            return;
        Save.PrincessEscaped += Check;
        Check();
    }

    protected override void OnDeInitialize() => Save.PrincessEscaped -= Check;

    private void Check()
    {
        if (Save.PrincessWasEscaped)
            CurrentValue = 1;
    }
}
