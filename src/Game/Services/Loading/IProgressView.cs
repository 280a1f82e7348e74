namespace Tidemark.Game;

/// <summary>Shows how far something long has come. A text is its translation if there is one, else the given words.</summary>
public interface IProgressView
{
    void ShowDescription(string text, string localizationKey, bool animate);
    void HideDescription();

    void ShowProgressBar(bool animate);
    void HideProgressBar(bool animate);

    /// <param name="value">From 0 to 1.</param>
    void SetProgress(float value);

    void ShowLoadingIndicator(bool animate);
    void HideLoadingIndicator(bool animate);

    void ShowError(string text, string localizationKey, bool animate);
    void HideError(bool animate);
}
