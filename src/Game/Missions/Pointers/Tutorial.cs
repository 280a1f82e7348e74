namespace Tidemark.Game;

/// <summary>A pointer that shows the player something, such as a button. It also moves while the game is paused.</summary>
public abstract class Tutorial<T> : Component where T : Tutorial<T>.BaseParams
{
    /// <summary>What the pointer shows; none while it points at nothing.</summary>
    public T? CurrentParams { get; private set; }

    public virtual void Show(T? parameters)
    {
        if (parameters is null)
            return;
        HideImmediate();
        CurrentParams = parameters;
        if (parameters.Delay <= 0)
            ShowImpl();
        else
            SceneObject.World.Tweens.Sequence().AppendInterval(parameters.Delay).AppendCallback(ShowImpl).SetUnscaled().SetId(this);
    }

    public virtual void Hide() => HideImmediate();

    public virtual void HideImmediate()
    {
        if (IsDestroyed)
            return;
        SceneObject.World.Tweens.Kill(this);
        SceneObject.SetActive(false);
        CurrentParams = null;
    }

    protected override void OnDestroyed() => World.Tweens.Kill(this);

    /// <summary>Called when the delay is over: lets the pointer appear.</summary>
    protected abstract void ShowImpl();

    public abstract class BaseParams
    {
        /// <summary>Seconds before the pointer appears.</summary>
        public float Delay { get; init; }
    }
}
