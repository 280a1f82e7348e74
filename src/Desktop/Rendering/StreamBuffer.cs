using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Tidemark.Desktop.Rendering;

/// <summary>Data that is collected and then sent to the graphics card in one go.</summary>
internal sealed unsafe class StreamBuffer<T>(GL gl, BufferTargetARB target) : IDisposable where T : unmanaged
{
    private T[] _items = new T[1024];
    private nuint _capacity;

    public uint Id { get; } = gl.GenBuffer();
    public int Count { get; private set; }
    public Span<T> Items => _items.AsSpan(0, Count);

    public void Clear() => Count = 0;

    public void Add(in T item)
    {
        if (Count == _items.Length)
            Array.Resize(ref _items, Count * 2);
        _items[Count++] = item;
    }

    /// <summary>Makes room for items that the caller fills in at once.</summary>
    public Span<T> Add(int count)
    {
        if (Count + count > _items.Length)
            Array.Resize(ref _items, Math.Max(_items.Length * 2, Count + count));
        Count += count;
        return _items.AsSpan(Count - count, count);
    }

    public void Send()
    {
        gl.BindBuffer(target, Id);
        if (Count == 0)
            return;
        var size = (nuint)(Count * sizeof(T));
        // New memory is asked for, so that the card can finish the last picture with the old memory.
        _capacity = Math.Max(_capacity, (nuint)(_items.Length * sizeof(T)));
        gl.BufferData(target, _capacity, null, BufferUsageARB.StreamDraw);
        fixed (T* first = &MemoryMarshal.GetArrayDataReference(_items))
            gl.BufferSubData(target, 0, size, first);
    }

    public void Dispose() => gl.DeleteBuffer(Id);
}
