namespace Tidemark.Game;

/// <summary>Shows the progress of something that takes long.</summary>
public interface IProgressView
{
    void ShowDescription(string text, string localizationKey, bool animate);
    void HideDescription();

    void ShowProgressBar(bool animate);
    void HideProgressBar(bool animate);

    /// <param name="value">The progress, from 0 to 1.</param>
    void SetProgress(float value);

    void ShowLoadingIndicator(bool animate);
    void HideLoadingIndicator(bool animate);

    void ShowError(string text, string localizationKey, bool animate);
    void HideError(bool animate);
}
