namespace Tidemark.Game;

/// <summary>
/// Something that a factory hands out and takes back. A reused one keeps everything from its last use except what its own
/// <c>Initialize</c> sets.
/// </summary>
public abstract class BaseFactoryProduct : Component, IBaseFactoryProduct
{
    internal IProductOwner? Owner { get; set; }

    /// <summary>Gives it back to its factory. Products with an exit effect override this and call the base at the end of it.</summary>
    public virtual void Destroy()
    {
        World.Current.Tweens.Kill(this);
        Owner?.TakeBack(this);
        AnnounceReturn();
    }

    /// <summary>Gives it back after so many seconds of the game. A product that is switched off before stays handed out.</summary>
    public void DestroyWithDelay(float seconds)
    {
        if (SceneObject.IsActiveInHierarchy)
            StartRoutine(WaitAndDestroy(seconds));
        else
            Destroy();
    }

    public void Unload()
    {
        World.Current.Tweens.Kill(this);
        Owner?.Forget(this);
        AnnounceUnload();
    }

    private protected abstract void AnnounceReturn();
    private protected abstract void AnnounceUnload();

    private IEnumerator<Wait> WaitAndDestroy(float seconds)
    {
        yield return Wait.Seconds(seconds);
        Destroy();
    }
}
