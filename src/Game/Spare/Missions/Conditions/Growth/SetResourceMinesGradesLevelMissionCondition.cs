namespace Tidemark.Game;

/// <summary>Asks for a number of levels of all gem mines together.</summary>
public sealed class SetResourceMinesGradesLevelMissionCondition : MissionCondition
{
    public override Transform? GetCameraFocus(Transform? defaultTarget) => defaultTarget ?? Link?.GetPreviewObject();

    protected override void OnInitialize()
    {
        GemMineLevels.Join(Save, GemMineLevels.AllGems, CheckResourceMinesGradeLevelChanged);
        CheckResourceMinesGradeLevelChanged(0);
    }

    protected override void OnDeInitialize() => GemMineLevels.Leave(Save, GemMineLevels.AllGems, CheckResourceMinesGradeLevelChanged);

    private void CheckResourceMinesGradeLevelChanged(int level) => CurrentValue = GemMineLevels.GetTotal(Save, GemMineLevels.AllGems);
}
