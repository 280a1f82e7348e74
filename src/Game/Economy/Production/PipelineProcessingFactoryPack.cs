namespace Tidemark.Game;

/// <summary>A lane of a <see cref="PipelineProcessingFactory"/>, which makes one product at a time.</summary>
public sealed class PipelineProcessingFactoryPack : Component
{
    [Authored] private UIProgressBar? _progressBar;
    [Authored] private ResourceStorage _from = null!;
    [Authored] private ResourceStorage _to = null!;

    private bool _showProress;

    public ResourceStorage From => _from;
    public ResourceStorage To => _to;
    public ResourceMineContainer Clock => field ??= GameSaveData.Current.GetResourceMineContainer(_from.Id);
    public bool IsEmpty => _from.GetResourcesTotal() == 0 && _to.GetResourcesTotal() == 0;

    public void Initialize()
    {
        _from.SetResourceLimit(1);
        _to.SetResourceLimit(1);
        _showProress = false;
        _progressBar?.Canvas?.HideCanvasGroup(animated: false);
    }

    public void Deinitialize()
    {
        if (_progressBar?.Canvas is { } group)
            World.Tweens.Kill(group);
    }

    public void ShowProgress(bool isShown)
    {
        if (_showProress == isShown)
            return;
        _showProress = isShown;
        _progressBar?.Initialize(0, 100);
        _progressBar?.Pop(isShown);
    }

    public void UpdateProgress(float fill, bool animated) => _progressBar?.UpdateProgress(Math.Clamp(fill, 0, 1), animated);
}
