namespace Tidemark.Game;

/// <summary>Updates those parts of a progress view that the caller may use.</summary>
public static class ProgressViewWrapper
{
    public static void ShowDescription(IProgressView? view, ProgressViewControl controls, string text, string localizationKey, bool animate)
    {
        if (controls.HasFlag(ProgressViewControl.Description))
            view?.ShowDescription(text, localizationKey, animate);
    }

    public static void HideDescription(IProgressView? view, ProgressViewControl controls)
    {
        if (controls.HasFlag(ProgressViewControl.Description))
            view?.HideDescription();
    }

    public static void ShowProgressBar(IProgressView? view, ProgressViewControl controls, bool animate)
    {
        if (controls.HasFlag(ProgressViewControl.ProgressBar))
            view?.ShowProgressBar(animate);
    }

    public static void HideProgressBar(IProgressView? view, ProgressViewControl controls)
    {
        if (controls.HasFlag(ProgressViewControl.ProgressBar))
            view?.HideProgressBar(animate: true);
    }

    public static void SetProgress(IProgressView? view, ProgressViewControl controls, float value)
    {
        if (controls.HasFlag(ProgressViewControl.ProgressBar))
            view?.SetProgress(value);
    }

    public static void ShowLoadingIndicator(IProgressView? view, ProgressViewControl controls, bool animate)
    {
        if (controls.HasFlag(ProgressViewControl.LoadingIndicator))
            view?.ShowLoadingIndicator(animate);
    }

    public static void HideLoadingIndicator(IProgressView? view, ProgressViewControl controls, bool animate)
    {
        if (controls.HasFlag(ProgressViewControl.LoadingIndicator))
            view?.HideLoadingIndicator(animate);
    }
}
