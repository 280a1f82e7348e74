namespace Tidemark.Game;

/// <summary>One of two saves to choose from: how far the island has come, and when it was played.</summary>
public sealed class SavePreview : Component
{
    [Authored] private Text _levelText = null!;
    [Authored] private Text _dateText = null!;
    [Authored] private Text _timeText = null!;
    [Authored] private SceneObject _cloud = null!;          // shown for the cloud save

    /// <param name="CreateTime">When the save was last played or, in the cloud, uploaded; in UTC.</param>
    public sealed record Data(bool IsCloud, int IslandLevel, DateTime CreateTime);

    public void Initialize(Data data)
    {
        var (texts, time) = (LocalizationService.Instance, data.CreateTime.ToLocalTime());
        _cloud.SetActive(data.IsCloud);
        _levelText.Value = texts.GetLocalizedString("lv_key", data.IslandLevel);
        _dateText.Value = time.ToString("d", texts.CurrentCulture);
        _timeText.Value = time.ToString("t", texts.CurrentCulture);
    }
}
