#pragma once
#include "core/base/List.h"

namespace Assets::Scripts {
/// A ring that keeps the newest items.
template <class T>
class CircularQueue {
public:
    /// The size is at least 1.
    explicit CircularQueue(int size) : max(size) { Clear(); }

    int Count() const { return count; }
    bool IsEmpty() const { return count == 0; }

    void Enqueue(T data) {
        if (count == max) Dequeue();
        rear = (rear + 1) % max;
        queue[rear] = std::move(data);
        ++count;
    }
    // What there is not reads as an empty value.
    T Dequeue() {
        if (IsEmpty()) return T();
        const T oldest = queue[front];
        front = (front + 1) % max;
        --count;
        return oldest;
    }
    T Peek() const { return IsEmpty() ? T() : queue[front]; }
    T ReversePeek() const { return IsEmpty() ? T() : queue[rear]; }

    /// From the oldest to the newest.
    List<T> ToList() const {
        List<T> all = New;
        for (int i = 0; i < count; ++i) all.add(queue[(front + i) % max]);
        return all;
    }
    void Clear() {
        queue = New;
        queue.resize(max);
        front = 0;
        rear = -1;
        count = 0;
    }

private:
    List<T> queue;
    int max;
    int front;
    int rear;
    int count;
};
}  // namespace Assets::Scripts
