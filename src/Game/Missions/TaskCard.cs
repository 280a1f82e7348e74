namespace Tidemark.Game;

/// <summary>The card of the present mission, on the HUD.</summary>
public sealed class TaskCard : Component
{
    /// <summary>The player has taken the reward.</summary>
    public event Action? GetMissionReward;

    /// <summary>Whether there is a mission on it.</summary>
    public bool IsInitialized { get; private set; }

    public void Initialize(TaskCardData data) => IsInitialized = true;

    /// <param name="delay">Seconds.</param>
    public void ShowCard(float delay = 0) => GetComponent<Group>()?.ShowCanvasGroup(delay);

    /// <summary>Points at the reward, the first time there is one.</summary>
    public void ShowCardTutorial() { }

    public void UpdateValue(int value) { }

    /// <summary>The mission is done, and the card offers its reward.</summary>
    public void MakePerformed(float delay) => GetMissionReward?.Invoke();

    public void HideCard() => GetComponent<Group>()?.HideCanvasGroup();
}
