namespace Tidemark.Game;

/// <summary>Asks for so many levels of all gem mines together.</summary>
public sealed class SetResourceMinesGradesLevelMissionCondition : MissionCondition
{
    private GameSaveData? _save;

    public override Transform? GetCameraFocus(Transform? defaultTarget) => defaultTarget ?? Link?.GetPreviewObject();

    protected override void OnInitialize()
    {
        _save = Save;
        GemMineLevels.Join(_save, GemMineLevels.AllGems, CheckResourceMinesGradeLevelChanged);
        CheckResourceMinesGradeLevelChanged(0);
    }

    protected override void OnDeInitialize()
    {
        if (_save is not null)
            GemMineLevels.Leave(_save, GemMineLevels.AllGems, CheckResourceMinesGradeLevelChanged);
        _save = null;
    }

    private void CheckResourceMinesGradeLevelChanged(int level) => CurrentValue = GemMineLevels.GetTotal(_save!, GemMineLevels.AllGems);
}
